import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { selectAllForCheckIn } from './guides/selectionGuides';
import { loading, step } from './steps';

export default new Flow(FlowNames.SPECIAL_SERVICES)
  .add(loading('INIT_APP_SPECIAL_SERVICES'))
  .add(step(ScreenNames.SPECIAL_SERVICES, selectAllForCheckIn, { pageType: PageType.RESET_TO }));
