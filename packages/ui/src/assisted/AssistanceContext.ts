/** The server's leave to act for one customer until `expires_at`. */
export interface AssistanceContext {
  id: string;
  membership_id: string;
  customer_id: string;
  expires_at: string;
}
