public sealed class VehiclePartsData : PartsData
{
    public VehicleBodyType ModelType;
}
