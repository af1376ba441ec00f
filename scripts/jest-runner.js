// Jest waits half a second for a worker to end. Without this, Node.js first frees the memory of all
// tests, which takes longer, and Jest reports a leak that doesn't exist.
process.once('beforeExit', () => process.exit());

module.exports = require('jest-circus/runner');
