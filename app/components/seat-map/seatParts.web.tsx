import {
  type CSSProperties,
  type KeyboardEvent,
  memo,
  type MouseEvent,
  type ReactNode,
} from 'react';

import { colors } from '#/config/theme';
import { addStyleSheet } from '#/platform/addStyleSheet';

import { BED_SIZE, SEAT_GAP, NOTE_HEIGHT } from './cabin';
import { moveFocus } from './moveFocus.web';
import {
  BED_FONT_SCALE,
  bedColors,
  bedShapes,
  getSeatBoxStyle,
  getSeatFontSize,
  isSelectable,
  getSizeSpec,
  rowNumberFont,
  rowNumberPosition,
  type SeatmapCellProps,
  type SeatButtonProps,
  seatFont,
  type SeatLook,
  type Shell,
  getSeatTextStyle,
} from './seatLooks';

// An aircraft has some 300 seats, which must appear at once. They are plain buttons with a style
// sheet, because React Native's components take ten times as long to render.

const toCss = (style: Readonly<Record<string, string | number>>): string =>
  Object.entries(style)
    .map(([name, value]) => {
      const property = name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
      return `${property}:${value}${typeof value === 'number' ? 'px' : ''}`;
    })
    .join(';');

const COLOR = 'var(--seat-color)';
const getLookCss = (look: SeatLook): string =>
  `.nv-seat[data-look=${look}]{${toCss({ ...getSeatBoxStyle(look, COLOR), ...getSeatTextStyle(look, COLOR) })}}`;

const FOCUS_RING_WIDTH = 4;

const CSS = `
.nv-rows{content-visibility:auto;padding-bottom:${FOCUS_RING_WIDTH}px;margin-bottom:-${FOCUS_RING_WIDTH}px}
.nv-row{position:relative;display:flex;align-items:flex-end;justify-content:center;gap:${SEAT_GAP}px;height:var(--pitch)}
.nv-seat,.nv-aisle{display:flex;align-items:center;justify-content:center;flex-shrink:0;box-sizing:border-box;
padding:0;margin:0;width:var(--seat-width);height:var(--seat-height)}
.nv-seat{border:var(--line) solid;border-radius:50%;${toCss(seatFont)};font-size:var(--seat-font)}
button.nv-seat{cursor:pointer;touch-action:manipulation;-webkit-tap-highlight-color:transparent}
button.nv-seat:focus-visible{outline:2px solid ${colors.QV_BRAND_DARK_BLUE};outline-offset:2px;
scroll-margin:${NOTE_HEIGHT}px 0 ${2 * FOCUS_RING_WIDTH}px}
.nv-aisle{width:var(--aisle-width)}
.nv-number{pointer-events:none;${toCss({ ...rowNumberPosition, ...rowNumberFont })}}
${(['available', 'selected', 'restricted', 'occupied'] as const).map(getLookCss).join('\n')}
.nv-seat[aria-pressed=true]{border-width:var(--pressed-line)}
.nv-seat.nv-bed{position:relative;border:0;border-radius:18px 18px 11px 11px;background:none}
.nv-bed svg{position:absolute;stroke-width:2}
.nv-bed span{position:relative;font-size:${BED_FONT_SCALE}em}`;

type Section = SeatButtonProps['section'];

const getSizeVariables = (section: Section) =>
  ({
    '--seat-width': `${section.seatWidth}px`,
    '--seat-height': `${section.seatHeight}px`,
    '--seat-font': `${getSeatFontSize(section)}px`,
    '--aisle-width': `${section.aisleWidth - SEAT_GAP}px`,
    '--pitch': `${section.pitch}px`,
    '--line': `${getSizeSpec(section).line}px`,
    '--pressed-line': `${getSizeSpec(section).pressedLine}px`,
  }) as CSSProperties;

const getColorVariable = (color: string) => ({ '--seat-color': color }) as CSSProperties;

interface BedProps {
  shell: Shell;
  look: SeatLook;
  isPressed?: boolean;
  text?: string;
}

const Bed = ({ shell, look, isPressed, text }: BedProps) => {
  const colors = bedColors(look, isPressed);
  return (
    <>
      <svg {...BED_SIZE} fill={colors.fill} stroke={colors.line}>
        {bedShapes(shell, look).map((shape) => (
          <path key={shape} d={shape} />
        ))}
      </svg>
      {isSelectable(look) && <span style={{ color: colors.text }}>{text}</span>}
    </>
  );
};

const getClassName = (shell?: Shell) => (shell ? 'nv-seat nv-bed' : 'nv-seat');

export const SeatButton = memo((props: SeatButtonProps) => {
  const { code, text, label, look, color, shell, isLocked, isPressed, isTabStop, onPress } = props;
  const isDisabled = isLocked || look === 'restricted';
  return (
    <button
      type="button"
      className={getClassName(shell)}
      data-seat={code}
      data-look={look}
      aria-label={label}
      aria-pressed={isPressed || undefined}
      aria-disabled={isDisabled || undefined}
      tabIndex={isTabStop ? 0 : -1}
      onClick={isDisabled ? undefined : (event) => onPress(code, event)}
      onKeyDown={(event: KeyboardEvent<HTMLButtonElement>) => moveFocus(event)}
      style={getColorVariable(color)}
    >
      {shell ? <Bed {...{ shell, look, isPressed, text }} /> : text}
    </button>
  );
});

export const SeatmapCell = memo(({ kind, text, color, shell }: SeatmapCellProps) =>
  kind === 'aisle' || kind === 'gap' ? (
    <div aria-hidden className={kind === 'aisle' ? 'nv-aisle' : 'nv-seat nv-bed'} />
  ) : (
    <div
      aria-hidden
      className={getClassName(shell)}
      data-look={kind}
      style={color === undefined ? undefined : getColorVariable(color)}
    >
      {shell ? <Bed {...{ shell, look: kind }} /> : text}
    </div>
  ),
);

interface Content {
  section: Section;
  children: ReactNode;
}

/** A press in the gap between two rows or seats counts for the nearest seat. */
const pressNearest = ({ target, currentTarget, clientX }: MouseEvent<HTMLElement>): void => {
  if (target !== currentTarget) return;
  const seat = [...currentTarget.querySelectorAll('button')].find((button) => {
    const { left, right } = button.getBoundingClientRect();
    return left - SEAT_GAP / 2 <= clientX && clientX <= right + SEAT_GAP / 2;
  });
  seat?.click();
};

export const SeatRow = ({ number, children }: Content & { number: string }) => (
  <div className="nv-row" role="presentation" onClick={pressNearest}>
    <span aria-hidden className="nv-number">
      {number}
    </span>
    {children}
  </div>
);

/** The browser skips the layout of rows that are out of view, but reserves their height. */
export const SeatRows = ({ section, rows, children }: Content & { rows: number }) => {
  addStyleSheet('nv-seats', CSS);
  const height = { containIntrinsicHeight: `${rows * section.pitch}px` };
  return (
    <div className="nv-rows" style={{ ...getSizeVariables(section), ...height }}>
      {children}
    </div>
  );
};
