/** Where somebody buys, and in which language they read. */
export interface Market {
  storefront: string;
  language: string;
}
