/**
 * A computer's window at four times the usual size, and a phone held sideways, have no room for bars that stay in view:
 * there `public/index.html` lets the whole page scroll, whose parts it knows by these names.
 */
export const partOfPage = (page: 'whole' | 'scrolling' | 'own') => ({ dataSet: { page } });
