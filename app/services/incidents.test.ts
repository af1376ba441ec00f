import {
  getErrorMessage,
  getIncidentFromAPI,
  getIncidentFromAPISubRegion,
  getIncidentFromCMS,
} from './incidents';

it.each([
  [{ authError: true, serviceType: 'PROFILE' }, 25111801],
  [{ authError: true, serviceType: 'PROFILE', code: 500 }, 25111803],
  [{ authError: true, serviceType: 'PROFILE', code: 404 }, 25111801],
  [{ authError: true, code: 500 }, 500],
  [{ authError: true, serviceType: 'BOOKING', code: 21111802 }, 22111301],
  [{ code: '503' }, 22111301],
  [{ code: '25530702' }, '25530702'],
  [{ serviceType: 'GLOBAL' }, 'UNKNOWN_API_ERROR'],
  [undefined, 'UNKNOWN_API_ERROR'],
  [new TypeError('Network request failed'), 'UNKNOWN_API_ERROR'],
])('gives %j the code %s', (failure, code) => {
  expect(getIncidentFromAPI(failure)).toMatchObject({ code, isFatal: false });
});

it('keeps what the API says of a failure', () => {
  const failure = { code: '1', msg: 'No', actionable: 'ABORT', isFatal: true, responseStatus: 409 };
  expect(getIncidentFromAPI(failure, 'RETRIEVE_PNR')).toMatchObject({
    actionable: 'ABORT',
    isFatal: true,
    status: 409,
    errorMsg: 'No',
    actionType: 'RETRIEVE_PNR',
  });
});

it('a booking can continue if the region of an airport is unknown', () => {
  const failure = { actionable: 'ABORT', isFatal: true };
  expect(getIncidentFromAPISubRegion({ ...failure, code: 11112810 })).toMatchObject({
    actionable: 'CONTINUE',
    isFatal: false,
  });
  expect(getIncidentFromAPISubRegion({ ...failure, code: '11112810' })).toMatchObject(failure);
});

it('contains the URL of content that could not be loaded', () => {
  expect(getIncidentFromCMS({ code: '27220903', endPoint: { url: '/control-panel' } })).toEqual({
    code: '27220903',
    actionable: 'FIX',
    isFatal: false,
    errorMsg: 'cmsError',
    endPoint: '/control-panel',
  });
});

describe('the description of a fault', () => {
  const fault = { message: 'x', stack: 's' };

  it('contains the error and the action', () => {
    expect(getErrorMessage(fault, { type: 'A' })).toBe('x | s | action: {"type":"A"}');
  });

  it('leaves out secrets, and an action may contain itself', () => {
    const action: Record<string, unknown> = {
      type: 'PAY',
      order: { cardNumber: '4111111111111111', securityCode: '123', cartId: 'c1' },
      shared: { place: 'MEX' },
    };
    action.again = action.shared;
    action.self = action;
    const text = getErrorMessage(fault, action);
    expect(text).toContain('"cartId":"c1"');
    expect(text).toContain('"again":{"place":"MEX"}');
    expect(text).not.toMatch(/4111|123/);
  });
});
