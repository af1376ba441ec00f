import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { selectAllForCheckIn } from './guides/selectionGuides';
import { loading, step } from './steps';

export default new Flow(FlowNames.FREQUENT_FLYER_NUMBER)
  .add(loading('NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER'))
  .add(
    step(ScreenNames.FREQUENT_FLYER_NUMBER, selectAllForCheckIn, { pageType: PageType.RESET_TO }),
  );
