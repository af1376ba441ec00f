/**
 * Stores passwords and tokens where other apps and pages cannot read them. `getSecret` resolves
 * with null if a secret is missing or can never be decrypted again. It rejects if the secret cannot
 * be read at the moment: it may be readable at the next start.
 */
export interface SecretStorage {
  getSecret(name: string): Promise<string | null>;
  setSecret(name: string, value: string): Promise<void>;
  removeSecret(name: string): Promise<void>;
  /** Removes the secrets of an earlier installation, which iOS keeps when the app is deleted. */
  removePreviousInstall(): Promise<void>;
}

export { secrets } from './secrets';
