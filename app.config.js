// Settings come from the environment (EXPO_PUBLIC_...); each default makes a plain checkout work.
module.exports = {
  expo: {
    name: 'Tolvane HR',
    slug: 'tolvane-hr',
    scheme: 'tolvane',
    version: '6.5.0',
    orientation: 'portrait',
    platforms: ['ios', 'android', 'web'],
    userInterfaceStyle: 'light',
    web: { bundler: 'metro', output: 'single' },
    experiments: { reactCompiler: true },
  },
};
