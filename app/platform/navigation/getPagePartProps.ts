/**
 * Marks a part of a page for the style sheet in `public/index.html`. In windows below 400 px (a
 * browser zoom of 400 %, a phone in landscape) it lets the whole page scroll, bars included.
 */
export const getPagePartProps = (page: 'whole' | 'scrolling' | 'fixed-height' | 'bar') => ({
  dataSet: { page },
});
