import { reloadIfOutdated } from '#/store/reloadIfOutdated';

import { advanceOnce, hasLeftScreen } from './advances';
import type { Flow } from './Flow';
import { flowStore } from './flowStore';
import type { FlowPassProps } from './FlowPassProps';
import { reportFlowError } from './reportFlowError';

type LoadFlow = () => Promise<{ default: Flow }>;

/**
 * Loads the code of a flow and begins it from a screen outside of it. Resolves when the first page
 * is open. If the code cannot be loaded, the user sees an error, and the next press tries again.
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
