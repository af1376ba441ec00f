export interface Wallet {
  canAddPasses(): Promise<boolean>;
  /** Offers a Base64-encoded .pkpass file to the user. Rejects if the file is not a valid pass. */
  addPass(base64: string): Promise<'already-added' | undefined>;
}

export { wallet } from './wallet';
