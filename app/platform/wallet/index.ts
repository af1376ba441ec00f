/** The wallet of an iPhone, where passes lie beside the payment cards. Other devices have none. */
export interface Wallet {
  canAddPasses(): Promise<boolean>;
  /**
   * Offers a pass file, as Base64 text, to the wallet, and answers 'known' where it lies there already. It rejects a
   * file that is no pass.
   */
  addPass(base64: string): Promise<'known' | undefined>;
}

export { wallet } from './wallet';
