import { reloadIfOutdated } from '#/store/reloadIfOutdated';

import { advanceOnce, hasLeftScreen } from './advances';
import type { Flow } from './Flow';
import { flowStore } from './flowStore';
import type { FlowPassProps } from './FlowPassProps';
import { reportFlowError } from './reportFlowError';

type LoadFlow = () => Promise<{ default: Flow }>;

/**
 * Begins a flow from a screen outside it, once its code is there. Where that does not come, it is told, and the
 * next press asks anew. Settles when the first page is open.
 */
export const beginFlow = (
  load: LoadFlow,
  componentId: string,
  passProps: FlowPassProps,
): Promise<void> =>
  advanceOnce(componentId, async () => {
    try {
      const { default: flow } = await load();
      if (!hasLeftScreen(componentId)) {
        await flow.advance({ props: { componentId } }, passProps);
      }
    } catch (error) {
      if (await reloadIfOutdated()) return;
      reportFlowError(await flowStore, `A flow did not load: ${String(error)}`, {
        hasNoResponse: true,
      });
    }
  });
