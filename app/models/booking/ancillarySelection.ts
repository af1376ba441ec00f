import type { List } from 'immutable';

import type { AncillaryUIModel } from './BookingAncillary';
import {
  type AncillaryOption,
  type Product,
  type TravelerAncillaryFields,
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';

/** The extras of one traveller. One that was given up stays with quantity 0, to be told to the airline. */
export type TravelerAncillaries = List<TravelerAncillaryUIModel>;

/** A product as it is sold: an offered one, or the plain one of a bundle's option. */
export type AncillaryProduct = AncillaryUIModel | AncillaryOption['ancillary'];

/** An extra as a screen chooses it. */
export type AncillarySelection = { ancillary: AncillaryProduct; quantity: number } & Partial<
  Pick<TravelerAncillaryFields, 'options' | 'legCode' | 'segmentCode'>
>;

/** A segment with the tick of its priority boarding. */
export interface SegmentSelection {
  segmentCode: string;
  isCheck: boolean;
}

export const PRIORITY_BOARDING = 'PRI';

export const getAncillaryType = ({ ancillary }: { ancillary: Product | null }): string | null =>
  ancillary?.type ?? null;

export const isSelected = ({ quantity }: { quantity: number | null }): boolean =>
  (quantity ?? 0) > 0;

/** The bundle that has the product among its options, and that option. */
export function findOption(extras: TravelerAncillaries, { type }: Product) {
  for (const bundle of extras) {
    const option = bundle.options?.find(({ ancillary }) => ancillary.type === type);
    if (option) return { bundle, option };
  }
  return undefined;
}

/** Puts the extra in the place of the first one that it replaces, or else at the end. */
function upsertAncillary(
  extras: TravelerAncillaries,
  chosen: AncillarySelection,
  isReplaced: (extra: TravelerAncillaryUIModel) => boolean,
): TravelerAncillaries {
  const extra = TravelerAncillaryUIModel.create(chosen);
  const place = extras.findIndex(isReplaced);
  return place < 0 ? extras.push(extra) : extras.set(place, extra);
}

/** Sets each extra for its leg. */
export const setAncillaries = (
  extras: TravelerAncillaries,
  chosen: Iterable<AncillarySelection>,
): TravelerAncillaries =>
  [...chosen].reduce(
    (all, extra) =>
      upsertAncillary(
        all,
        extra,
        (held) =>
          getAncillaryType(held) === extra.ancillary.type &&
          (held.legCode || null) === (extra.legCode || null),
      ),
    extras,
  );

/**
 * Sets one extra. Without a leg it replaces the first one of its product, whichever leg that is for. A product that
 * is an option of a bundle is chosen or dropped there.
 */
export function setAncillary(
  extras: TravelerAncillaries,
  chosen: AncillarySelection,
): TravelerAncillaries {
  const { ancillary, quantity, legCode } = chosen;
  const found = findOption(extras, ancillary);
  if (found) return setOption(extras, found.bundle, ancillary, quantity, legCode);
  return upsertAncillary(
    extras,
    chosen,
    (held) => getAncillaryType(held) === ancillary.type && (!legCode || held.legCode === legCode),
  );
}

/** Chooses or drops one option of a bundle. The others stay as they are. */
export function setOption(
  extras: TravelerAncillaries,
  bundle: TravelerAncillaryUIModel,
  ancillary: AncillaryProduct,
  quantity: number,
  legCode?: string | null,
): TravelerAncillaries {
  const others = (bundle.options ?? []).filter(
    (option) => getAncillaryType(option) !== ancillary.type,
  );
  const productsOf = (options: readonly AncillaryOption[]): AncillaryProduct[] =>
    options.map((option) => option.ancillary);
  const chosen = productsOf(others.filter(isSelected));
  const dropped = productsOf(others.filter((option) => !isSelected(option)));
  (quantity > 0 ? chosen : dropped).push(ancillary);
  return setOptions(extras, bundle.ancillary, chosen, dropped, legCode);
}

/** Sets all options of a bundle at once. Each chosen one also stands among the extras by itself. */
export function setOptions(
  extras: TravelerAncillaries,
  bundle: Product | null,
  chosen: readonly AncillaryProduct[],
  dropped: readonly AncillaryProduct[],
  legCode?: string | null,
): TravelerAncillaries {
  const isOf = (product: Product | null) => (held: TravelerAncillaryUIModel) =>
    getAncillaryType(held) === product?.type;
  const place = extras.findIndex(isOf(bundle));
  const start =
    place < 0 ? extras : extras.set(place, extras.get(place)!.addOptionsByCodes(chosen));
  const added = chosen.reduce(
    (all, ancillary) => upsertAncillary(all, { ancillary, quantity: 1, legCode }, isOf(ancillary)),
    start,
  );
  return dropped
    .filter((ancillary) => extras.some(isOf(ancillary)))
    .reduce(
      (all, ancillary) =>
        upsertAncillary(all, { ancillary, quantity: 0, legCode }, isOf(ancillary)),
      added,
    );
}

/** It stays with quantity 0, to be told to the airline. */
export function deselectAncillary(
  extras: TravelerAncillaries,
  extra: TravelerAncillaryUIModel,
): TravelerAncillaries {
  const { ancillary, legCode } = extra;
  const bundle = ancillary && findOption(extras, ancillary)?.bundle;
  return bundle
    ? setOption(extras, bundle, ancillary, 0, legCode)
    : extras.map((held) => (held === extra ? held.set('quantity', 0) : held));
}

/** Sets priority boarding, which is sold for each segment. */
export function setPriorityBoarding(
  extras: TravelerAncillaries,
  chosen: Omit<AncillarySelection, 'quantity'>,
  segments: readonly SegmentSelection[],
): TravelerAncillaries {
  return segments.reduce((all, { segmentCode, isCheck }) => {
    const isReplaced = (held: TravelerAncillaryUIModel) =>
      getAncillaryType(held) === PRIORITY_BOARDING && held.segmentCode === segmentCode;
    return isCheck || all.some(isReplaced)
      ? upsertAncillary(all, { ...chosen, segmentCode, quantity: isCheck ? 1 : 0 }, isReplaced)
      : all;
  }, extras);
}
