include "Common.thrift"

typedef binary BodyType

service AuthRPC {
  bool IsWithdrawalUser(1: i64 accountId) throws (1: Orin2Exception Ex)
  void SetPushAlarm(1: bool isPushAlarm, 2: bool allowNight) throws (1: Orin2Exception Ex)
  oneway void PingEx(1: i64 binarytime, 2: i32 beforeRTT)
}

service AuthNotiRPC {
  oneway void OnPingEx(1: i64 binarytime)
}
