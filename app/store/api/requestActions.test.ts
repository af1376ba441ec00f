import { createRequestActionCreators, performRequestAction } from './requestActions';

test('a late response in the previous language is ignored', async () => {
  const requestActionsCreators = createRequestActionCreators({
    REQUEST: 'WORDS_REQUEST',
    SUCCESS: 'WORDS_SUCCESS',
    FAILURE: 'WORDS_FAILURE',
  });
  const responders = new Map<string, () => void>();
  const service = (language: string) =>
    new Promise((resolve) => responders.set(language, () => resolve(language)));
  const dispatch = jest.fn();
  const sendRequest = (serviceParams: string) =>
    performRequestAction({ requestActionsCreators, service, serviceParams })(dispatch, jest.fn());
  const requests = [sendRequest('es'), sendRequest('en')];
  responders.get('en')!();
  responders.get('es')!();
  await Promise.all(requests);
  const successActions = dispatch.mock.calls
    .map(([action]) => action)
    .filter(({ type }) => type === 'WORDS_SUCCESS');
  expect(successActions).toMatchObject([{ payload: { response: 'en' } }]);
});
