namespace Game.Ui;

public sealed partial class ItemCard
{
    public enum ItemCardSize { Small, Big }

    /// <summary>The face of a card in one size, with all that it can show.</summary>
    public sealed class Info : Component
    {
        public ItemCardSize Size;
        public Picture IconTexture, BgTexture;
        public GameUITexture Quality;
        public Label EnchantLabel, CountLabel, NameLabel;

        /// <summary>The band at the foot of the picture: the rank of equipment, the count of everything else.</summary>
        public SceneObject GradeLabelObj;
        public Label GradeLabel;

        /// <summary>Stands in place of the band when the name says it all.</summary>
        public SceneObject GradeOnly;
        public Label NameOnlyLabel;

        public SceneObject SelectObj, MultiSelectObj, LockObj, NewObj, UpMarkObj, DownMarkObj, NotSale, ViewDetail;
        public SceneObject SpecialReward_Parts_Label;

        /// <summary>It is worn, on the page whose number the label shows.</summary>
        public SceneObject PresetObj;
        public Label PresetLabel;

        /// <summary>A flash that plays each time it is shown, and the lasting shine of a reward of high class.</summary>
        public SceneObject LightFx, S_EffectFx;
        public Transform EffectFxTrans;

        /// <summary>Leaves picture and frame, and the two marks that belong to a list's cell: worn, and to be looked at.</summary>
        public void HideMarks()
        {
            ReadOnlySpan<SceneObject> marks =
            [
                SelectObj, GradeLabelObj, EnchantLabel.Owner, CountLabel.Owner, GradeLabel.Owner, NameLabel.Owner, LightFx, MultiSelectObj,
                DownMarkObj, UpMarkObj, NewObj, LockObj, SpecialReward_Parts_Label, Quality.Owner, NotSale, S_EffectFx, GradeOnly,
            ];
            foreach (var mark in marks) mark.IsActive = false;
        }
    }
}
