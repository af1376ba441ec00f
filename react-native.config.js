// Apple's wallet alone needs it.
module.exports = {
  dependencies: { 'react-native-wallet-manager': { platforms: { android: null } } },
};
