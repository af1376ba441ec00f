import { parseJson, requestFile, sendRequest } from './http';

const HTML = { 'Content-Type': 'text/html; charset=utf-8' };

afterEach(() => jest.restoreAllMocks());

test('the sign-in page of a network counts as no response, but an error page of the server is one', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch');
  fetch.mockResolvedValueOnce(new Response('<h1>Welcome</h1>', { headers: HTML }));
  await expect(sendRequest('https://airline.example')).rejects.toMatchObject({
    hasNoResponse: true,
  });
  fetch.mockResolvedValueOnce(new Response('<h1>Welcome</h1>', { headers: HTML }));
  await expect(requestFile('https://airline.example')).rejects.toMatchObject({
    hasNoResponse: true,
  });
  fetch.mockResolvedValueOnce(new Response('<h1>Sorry</h1>', { status: 502, headers: HTML }));
  await expect(sendRequest('https://airline.example')).resolves.toMatchObject({ status: 502 });
});

test('null fields and entries are removed at any depth', () => {
  const text =
    '{"consents":[null,{"status":"N"}],"seats":[{"signs":["W", null]}],"infant":null,"total":0}';
  expect(parseJson(text)).toEqual({
    consents: [{ status: 'N' }],
    seats: [{ signs: ['W'] }],
    total: 0,
  });
});
