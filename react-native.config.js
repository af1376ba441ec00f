// Only iOS needs this package.
module.exports = {
  dependencies: { 'react-native-wallet-manager': { platforms: { android: null } } },
};
