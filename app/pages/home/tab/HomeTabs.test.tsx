import { Animated } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';

import { HomeTabs } from './HomeTabs';
import { getHomePages } from './pages';

test('each trip on the same route has a unique tab name, even on the same flight', async () => {
  const book = (pnrCode: string, leg: ReturnType<typeof makeLegIn>) => {
    const pnr = makeTrip({ pnrCode, legs: [leg] });
    return { pnr, leg, times: getLegTimeStatusModel(pnr, leg) };
  };
  const shared = makeLegIn(5);
  const legs = [
    book('FRIEND', shared),
    book('MYSELF', shared),
    book('BEYOND', makeLegIn(24 * 5)),
    book('RETURN', makeLegIn(24 * 6, { from: 'OAX' })),
  ];
  const pages = getHomePages({ legs, hasPromotions: false, cards: [] });
  const position = new Animated.Value(0);
  const { getAllByText } = await renderPage(HomeTabs, { pages, position, index: 0 });
  expect(getAllByText(/→/).map((name) => String(name.props.children))).toEqual([
    'MEX → GDL · FRIEND',
    'MEX → GDL · MYSELF',
    expect.stringMatching(/^MEX → GDL · \d+ \w+$/),
    'OAX → GDL',
  ]);
});
