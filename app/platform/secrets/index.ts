/**
 * Passwords and tokens, one text each, kept where other apps and pages cannot read them.
 * Reading answers null for a secret that is missing or can never be opened again, and rejects where it cannot be read
 * now: another start may find it.
 */
export interface SecretStorage {
  getSecret(name: string): Promise<string | null>;
  setSecret(name: string, value: string): Promise<void>;
  removeSecret(name: string): Promise<void>;
  /** Removes what an earlier installation has left on the device. */
  removePreviousInstall(): Promise<void>;
}

export { secrets } from './secrets';
