/**
 * Builds the records for showing, clicking and adding one extra at check-in. The constructor fills
 * in the price and quantity once, so the three public methods can read the stored product without
 * checks of their own. The impression and the click share one description of the product and add
 * the position to it; the cart record is flat and has its own field names.
 */
interface ProductData {
  storefront: string;
  id?: string;
  name?: string;
  currencyCode?: string;
  price?: number | string;
  category: string;
  variant?: string | null;
  quantity?: number;
  position?: number | string;
}

const BRAND = 'Norvane';
const LIST = 'Results';

export class CheckInAncillary {
  readonly #sold: ProductData & { price: number | string; quantity: number };

  constructor(product: ProductData) {
    // A missing price and an empty text both become 0. The copy keeps later changes of these
    // fields in the caller's object out of the records.
    this.#sold = { ...product, price: product.price || 0, quantity: product.quantity ?? 0 };
  }

  getProductImpression() {
    const { storefront, currencyCode, position } = this.#sold;
    return {
      storefront,
      ecommerce: {
        currencyCode,
        impressions: [{ ...this.#describe(), lists: LIST, position }],
      },
    };
  }

  getProductClick() {
    const { storefront, position } = this.#sold;
    return {
      storefront,
      ecommerce: {
        click: { actionField: { lists: LIST }, products: [{ ...this.#describe(), position }] },
      },
    };
  }

  getAddToCart() {
    const { id, name, currencyCode, price, category, quantity, position } = this.#sold;
    return {
      item_id: id,
      item_name: name,
      currencyCode,
      name,
      price,
      brand: BRAND,
      category,
      quantity,
      position,
    };
  }

  #describe() {
    const { category, id, name, price, variant, quantity } = this.#sold;
    return { brand: BRAND, category, id, name, price, variant, quantity };
  }
}
