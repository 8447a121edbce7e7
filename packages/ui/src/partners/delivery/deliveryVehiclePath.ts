/**
 * Line drawings on a grid of 48 by 48. Every vehicle faces right and stands with its two wheels on the line y = 34; its
 * frame or body follows as open strokes.
 */
const DELIVERY_VEHICLE_PATHS: Record<string, string> = {
  MOTORCYCLE:
    'M9 28a6 6 0 1 0 0 12a6 6 0 1 0 0-12 M39 28a6 6 0 1 0 0 12a6 6 0 1 0 0-12 ' +
    'M9 34l9-14 8 14H9 M26 34l8-17 5 17 M30 16h8 M16 20h9 M19 15h10',
  TRICYCLE:
    'M8 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 M38 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 ' +
    'M8 34l6-12 6 12H8 M10 21h8 M20 34h18 M23 13h21v13H23z M30 13v13 M37 13v13',
  VAN:
    'M12 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 M38 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 ' +
    'M7 34H4V13h24l8 10 8 3v8h-1 M17 34h16 M23 17h3l5 6h-8z M18 13v16',
  TRUCK:
    'M12 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 M38 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 ' +
    'M7 34H4V10h24v24H17 M4 17h24 M28 18h7l9 9v7h-1 M32 22h2l4 4h-6z M28 34h5',
  BUS:
    'M12 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 M38 29a5 5 0 1 0 0 10a5 5 0 1 0 0-10 ' +
    'M7 34H4V14a4 4 0 0 1 4-4h32a4 4 0 0 1 4 4v20h-1 M17 34h16 M9 15h30v8H9z M16 15v8 M24 15v8 M32 15v8 M8 27h4',
};

/** The drawing of a vehicle type; null for a type without one. */
export const deliveryVehiclePath = (vehicle: string | null | undefined): string | null =>
  new Map(Object.entries(DELIVERY_VEHICLE_PATHS)).get(vehicle ?? '') ?? null;
