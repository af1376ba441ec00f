import type { List } from 'immutable';

import type { AncillaryUIModel } from './BookingAncillary';
import {
  type AncillaryOption,
  type Product,
  type TravelerAncillaryFields,
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';

/** The extras of one traveller. One that was given up stays with quantity 0, to be told to the airline. */
export type Extras = List<TravelerAncillaryUIModel>;

/** A product as it is sold: an offered one, or the plain one of a bundle's option. */
export type SoldProduct = AncillaryUIModel | AncillaryOption['ancillary'];

/** An extra as a screen chooses it. */
export type ChosenExtra = { ancillary: SoldProduct; quantity: number } & Partial<
  Pick<TravelerAncillaryFields, 'options' | 'legCode' | 'segmentCode'>
>;

/** A segment with the tick of its priority boarding. */
export interface SegmentTick {
  segmentCode: string;
  isCheck: boolean;
}

export const PRIORITY_BOARDING = 'PRI';

export const typeOf = ({ ancillary }: { ancillary: Product | null }): string | null =>
  ancillary?.type ?? null;

export const isHeld = ({ quantity }: { quantity: number | null }): boolean => (quantity ?? 0) > 0;

/** The bundle that has the product among its options, and that option. */
export function findOption(extras: Extras, { type }: Product) {
  for (const bundle of extras) {
    const option = bundle.options?.find(({ ancillary }) => ancillary.type === type);
    if (option) return { bundle, option };
  }
  return undefined;
}

/** Puts the extra in the place of the first one that it replaces, or else at the end. */
function putExtra(
  extras: Extras,
  chosen: ChosenExtra,
  isReplaced: (extra: TravelerAncillaryUIModel) => boolean,
): Extras {
  const extra = TravelerAncillaryUIModel.create(chosen);
  const place = extras.findIndex(isReplaced);
  return place < 0 ? extras.push(extra) : extras.set(place, extra);
}

/** Sets each extra for its leg. */
export const setExtras = (extras: Extras, chosen: Iterable<ChosenExtra>): Extras =>
  [...chosen].reduce(
    (all, extra) =>
      putExtra(
        all,
        extra,
        (held) =>
          typeOf(held) === extra.ancillary.type &&
          (held.legCode || null) === (extra.legCode || null),
      ),
    extras,
  );

/**
 * Sets one extra. Without a leg it replaces the first one of its product, whichever leg that is for. A product that
 * is an option of a bundle is chosen or dropped there.
 */
export function setExtra(extras: Extras, chosen: ChosenExtra): Extras {
  const { ancillary, quantity, legCode } = chosen;
  const found = findOption(extras, ancillary);
  if (found) return setOption(extras, found.bundle, ancillary, quantity, legCode);
  return putExtra(
    extras,
    chosen,
    (held) => typeOf(held) === ancillary.type && (!legCode || held.legCode === legCode),
  );
}

/** Chooses or drops one option of a bundle. The others stay as they are. */
export function setOption(
  extras: Extras,
  bundle: TravelerAncillaryUIModel,
  ancillary: SoldProduct,
  quantity: number,
  legCode?: string | null,
): Extras {
  const others = (bundle.options ?? []).filter((option) => typeOf(option) !== ancillary.type);
  const productsOf = (options: readonly AncillaryOption[]): SoldProduct[] =>
    options.map((option) => option.ancillary);
  const chosen = productsOf(others.filter(isHeld));
  const dropped = productsOf(others.filter((option) => !isHeld(option)));
  (quantity > 0 ? chosen : dropped).push(ancillary);
  return setOptions(extras, bundle.ancillary, chosen, dropped, legCode);
}

/** Sets all options of a bundle at once. Each chosen one also stands among the extras by itself. */
export function setOptions(
  extras: Extras,
  bundle: Product | null,
  chosen: readonly SoldProduct[],
  dropped: readonly SoldProduct[],
  legCode?: string | null,
): Extras {
  const isOf = (product: Product | null) => (held: TravelerAncillaryUIModel) =>
    typeOf(held) === product?.type;
  const place = extras.findIndex(isOf(bundle));
  const start =
    place < 0 ? extras : extras.set(place, extras.get(place)!.addOptionsByCodes(chosen));
  const added = chosen.reduce(
    (all, ancillary) => putExtra(all, { ancillary, quantity: 1, legCode }, isOf(ancillary)),
    start,
  );
  return dropped
    .filter((ancillary) => extras.some(isOf(ancillary)))
    .reduce(
      (all, ancillary) => putExtra(all, { ancillary, quantity: 0, legCode }, isOf(ancillary)),
      added,
    );
}

/** It stays with quantity 0, to be told to the airline. */
export function giveBackExtra(extras: Extras, extra: TravelerAncillaryUIModel): Extras {
  const { ancillary, legCode } = extra;
  const bundle = ancillary && findOption(extras, ancillary)?.bundle;
  return bundle
    ? setOption(extras, bundle, ancillary, 0, legCode)
    : extras.map((held) => (held === extra ? held.set('quantity', 0) : held));
}

/** Sets priority boarding, which is sold for each segment. */
export function setPriorityBoarding(
  extras: Extras,
  chosen: Omit<ChosenExtra, 'quantity'>,
  segments: readonly SegmentTick[],
): Extras {
  return segments.reduce((all, { segmentCode, isCheck }) => {
    const isReplaced = (held: TravelerAncillaryUIModel) =>
      typeOf(held) === PRIORITY_BOARDING && held.segmentCode === segmentCode;
    return isCheck || all.some(isReplaced)
      ? putExtra(all, { ...chosen, segmentCode, quantity: isCheck ? 1 : 0 }, isReplaced)
      : all;
  }, extras);
}
