import { escapeHtml } from '../shared/escapeHtml';
import { createQrCodePath } from './createQrCodePath';
import { BRIDGE_LOGO, NORVANE_LOGO } from './printedLogos';

interface BridgePassTexts {
  title: string;
  name: string;
  direction: string;
}

/** A5, in points. */
export const PAGE_SIZE = { width: 420, height: 595 };

export const createPassHtml = (
  { title, name, direction }: BridgePassTexts,
  qrCode: string,
): string => {
  const { size, path } = createQrCodePath(qrCode);
  return `<!doctype html><meta charset="utf-8"><title>ZIV Pass</title>
<style>@page{size:A5}body{font-family:sans-serif;text-align:center;color:#0c1f3f}
header{display:flex;align-items:center;justify-content:space-between;padding-bottom:10px;border-bottom:1px solid #dde3ec}h1{font-size:20px}</style>
<header><img src="${NORVANE_LOGO}" alt="Norvane" width="105"><img src="${BRIDGE_LOGO}" alt="ZIV" width="42"></header><p>${escapeHtml(title)}</p><h1>${escapeHtml(name)}</h1><p>${escapeHtml(direction)}</p>
<svg width="200" height="200" viewBox="0 0 ${size} ${size}"><path d="${path}"/></svg><p>${escapeHtml(qrCode)}</p>`;
};
