namespace Game.Battle;

/// <summary>
/// The first byte of every record in a file; the number of its frame follows, in 16 bits. Frames have no set-up records of their own, also
/// in what is uploaded: a <see cref="FrameSetup"/> only seals the file.
/// </summary>
public enum ERecordKind : byte { Tag = 1, Frame = 4, InputTouch, PacketNoti, PacketResponse, FrameSetup }

/// <summary>Where the fight begins and ends.</summary>
public enum ERecordTag : byte { Ready = 1, End = 3 }

/// <summary>The second byte of a frame's fragment, after its length. Readers pass over kinds that they do not know.</summary>
public enum EReplayableObject : byte { Camera = 1, BattleField, Opponent, Time, Seal, End = 7 }

/// <summary>What a recording holds, in the order in which it happened.</summary>
public abstract record cRecordEntity;

public sealed record cRecordTag(ERecordTag Tag) : cRecordEntity;

/// <summary>Closes a frame: the records since the last one belong to it.</summary>
/// <param name="Time">Seconds since the fight began.</param>
public sealed record cRecordFrame(float Time, RidePose Pose) : cRecordEntity;

/// <param name="Argument">The id of a slot; for a shot the low half of its instance id, or 0 when it was refused.</param>
public sealed record cRecordTouchInput(ReplayManager.EUiKind Ui, int Argument) : cRecordEntity;

public sealed record cRecordNotiPacket(ICallRecord Packet) : cRecordEntity;

public sealed record cRecordResponsePacket(ICallRecord Packet, bool IsVoid, Exception? Failure) : cRecordEntity;
