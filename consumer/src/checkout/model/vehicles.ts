export const VEHICLES = [
  { value: 'AUTO', label: 'Let Marevo choose' },
  { value: 'MOTORCYCLE', label: 'Motorcycle (if the load allows)' },
  { value: 'TWO_MOTORCYCLES', label: 'Two or more motorcycles' },
  { value: 'TRICYCLE', label: 'Tricycle' },
  { value: 'VAN', label: 'Van' },
  { value: 'TRUCK', label: 'Truck' },
];
