import type { List } from 'immutable';

import type { AncillaryUIModel } from './BookingAncillary';
import {
  type AncillaryOption,
  type Product,
  type TravelerAncillaryFields,
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';

/**
 * The ancillaries of one traveler. A deselected one stays with quantity 0, so that the next save
 * removes it on the server.
 */
export type TravelerAncillaries = List<TravelerAncillaryUIModel>;

export type AncillaryProduct = AncillaryUIModel | AncillaryOption['ancillary'];

export type AncillarySelection = { ancillary: AncillaryProduct; quantity: number } & Partial<
  Pick<TravelerAncillaryFields, 'options' | 'legCode' | 'segmentCode'>
>;

export interface PriorityBoardingSelection {
  segmentCode: string;
  isCheck: boolean;
}

export const PRIORITY_BOARDING = 'PRI';

export const getAncillaryType = ({ ancillary }: { ancillary?: Product | null }): string | null =>
  ancillary?.type ?? null;

export const isSelected = ({ quantity }: { quantity: number | null }): boolean =>
  (quantity ?? 0) > 0;

type Item = Partial<TravelerAncillaryFields>;

/** True if both are the same product for the same leg or segment. */
export const isSameAncillary = (a: Item, b: Item): boolean =>
  getAncillaryType(a) === getAncillaryType(b) &&
  (a.legCode || null) === (b.legCode || null) &&
  (a.segmentCode || null) === (b.segmentCode || null);

export function findOption(extras: TravelerAncillaries, { type }: Product) {
  for (const bundle of extras) {
    const option = bundle.options?.find(({ ancillary }) => ancillary.type === type);
    if (option) return { bundle, option };
  }
  return undefined;
}

function upsertAncillary(
  extras: TravelerAncillaries,
  selection: Item,
  isReplaced: (extra: TravelerAncillaryUIModel) => boolean,
): TravelerAncillaries {
  const extra = TravelerAncillaryUIModel.create(selection);
  const index = extras.findIndex(isReplaced);
  return index < 0 ? extras.push(extra) : extras.set(index, extra);
}

export const setAncillaries = (
  extras: TravelerAncillaries,
  selections: Iterable<Item>,
): TravelerAncillaries =>
  [...selections].reduce(
    (all, extra) => upsertAncillary(all, extra, (existing) => isSameAncillary(existing, extra)),
    extras,
  );

/**
 * Sets one ancillary. Without a leg code, it replaces the first ancillary of its type on any leg.
 * If the product is part of a bundle, it selects or deselects that part.
 */
export function setAncillary(
  extras: TravelerAncillaries,
  selection: AncillarySelection,
): TravelerAncillaries {
  const { ancillary, quantity, legCode } = selection;
  const found = findOption(extras, ancillary);
  if (found) return setOption(extras, found.bundle, ancillary, quantity, legCode);
  return upsertAncillary(
    extras,
    selection,
    (existing) =>
      getAncillaryType(existing) === ancillary.type && (!legCode || existing.legCode === legCode),
  );
}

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
  const getProducts = (options: readonly AncillaryOption[]): AncillaryProduct[] =>
    options.map((option) => option.ancillary);
  const selected = getProducts(others.filter(isSelected));
  const deselected = getProducts(others.filter((option) => !isSelected(option)));
  (quantity > 0 ? selected : deselected).push(ancillary);
  return setOptions(extras, bundle.ancillary, selected, deselected, legCode);
}

/** Sets all parts of a bundle. The selected parts are also added as separate ancillaries. */
export function setOptions(
  extras: TravelerAncillaries,
  bundle: Product | null,
  selected: readonly AncillaryProduct[],
  deselected: readonly AncillaryProduct[],
  legCode?: string | null,
): TravelerAncillaries {
  const hasTypeOf = (product: Product | null) => (extra: TravelerAncillaryUIModel) =>
    getAncillaryType(extra) === product?.type;
  const bundleIndex = extras.findIndex(hasTypeOf(bundle));
  const withBundle =
    bundleIndex < 0
      ? extras
      : extras.set(bundleIndex, extras.get(bundleIndex)!.addOptionsByCodes(selected));
  const added = selected.reduce(
    (all, ancillary) =>
      upsertAncillary(all, { ancillary, quantity: 1, legCode }, hasTypeOf(ancillary)),
    withBundle,
  );
  return deselected
    .filter((ancillary) => extras.some(hasTypeOf(ancillary)))
    .reduce(
      (all, ancillary) =>
        upsertAncillary(all, { ancillary, quantity: 0, legCode }, hasTypeOf(ancillary)),
      added,
    );
}

export function deselectAncillary(
  extras: TravelerAncillaries,
  extra: TravelerAncillaryUIModel,
): TravelerAncillaries {
  const { ancillary, legCode, options } = extra;
  if (options?.length) {
    const parts = options.map((option) => option.ancillary);
    return setOptions(extras, ancillary, [], parts, legCode);
  }
  const bundle = ancillary && findOption(extras, ancillary)?.bundle;
  return bundle
    ? setOption(extras, bundle, ancillary, 0, legCode)
    : extras.map((item) => (item === extra ? item.set('quantity', 0) : item));
}

export function setPriorityBoarding(
  extras: TravelerAncillaries,
  selection: Omit<AncillarySelection, 'quantity'>,
  segments: readonly PriorityBoardingSelection[],
): TravelerAncillaries {
  return segments.reduce((all, { segmentCode, isCheck }) => {
    const isReplaced = (existing: TravelerAncillaryUIModel) =>
      getAncillaryType(existing) === PRIORITY_BOARDING && existing.segmentCode === segmentCode;
    return isCheck || all.some(isReplaced)
      ? upsertAncillary(all, { ...selection, segmentCode, quantity: isCheck ? 1 : 0 }, isReplaced)
      : all;
  }, extras);
}
