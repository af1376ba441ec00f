/**
 * A computer's window at four times the usual size, and a phone held sideways, have no room for bars that stay in view:
 * there `public/index.html` lets the whole page scroll, whose parts it knows by these names. A bar that lies over its
 * page then lacks the page's head, and gets a ground.
 */
export const getPagePartProps = (page: 'whole' | 'scrolling' | 'own' | 'bar') => ({
  dataSet: { page },
});
