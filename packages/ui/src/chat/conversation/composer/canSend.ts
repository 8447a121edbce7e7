interface SendState {
  value: string;
  busy?: boolean;
  disabled?: boolean;
  lockInput?: boolean;
  sendBlocked?: boolean;
  canSendEmpty?: boolean;
}

export function canSend({ value, busy, disabled, lockInput, sendBlocked, canSendEmpty }: SendState): boolean {
  if (busy || disabled || lockInput || sendBlocked) return false;
  return Boolean(canSendEmpty) || value.trim() !== '';
}
