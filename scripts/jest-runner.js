// Jest waits half a second for a worker to end. Without this, Node.js first frees the memory of all
// tests, which takes longer, and Jest reports a leak that doesn't exist.
process.once('beforeExit', () => {
  // Jest 29 reports another error if a worker ends before Jest knows that it has disconnected.
  process.disconnect?.();
  setTimeout(() => process.exit(), 50);
});

module.exports = require('jest-circus/runner');
