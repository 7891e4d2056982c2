public sealed class TheMonster : TheCreature
{
}
