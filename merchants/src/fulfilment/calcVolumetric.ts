/** As typed, in kilograms and centimetres. */
interface ParcelMeasures {
  weightKg: string;
  lengthCm: string;
  widthCm: string;
  heightCm: string;
}

/** What a parcel is charged for: its weight, or the weight that its size stands for. */
export function calcVolumetric({ weightKg, lengthCm, widthCm, heightCm }: ParcelMeasures, cm3PerKg: number) {
  const sides = [lengthCm, widthCm, heightCm].map(measure);
  const volumetricKg = sides.every((side) => side > 0)
    ? sides.reduce((volume, side) => volume * side) / cm3PerKg
    : undefined;
  return { volumetricKg, billableKg: Math.max(measure(weightKg), volumetricKg ?? 0) };
}

/** Reads a typed measure. Returns 0 if it is missing, no number, or below 0. */
function measure(typed: string): number {
  const size = Number(typed.trim());
  return Number.isFinite(size) ? Math.max(size, 0) : 0;
}
