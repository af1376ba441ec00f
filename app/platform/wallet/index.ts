export interface Wallet {
  canAddPasses(): Promise<boolean>;
  /**
   * Offers a Base64-encoded .pkpass file to the user. Resolves with 'known' if the wallet already
   * has the pass, and rejects if the file is not a valid pass.
   */
  addPass(base64: string): Promise<'known' | undefined>;
}

export { wallet } from './wallet';
