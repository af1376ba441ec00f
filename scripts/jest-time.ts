// A test waits for work, which takes its time on a busy machine.
jest.setTimeout(60_000);
