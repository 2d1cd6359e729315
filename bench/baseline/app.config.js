// The same libraries as the application, showing one text: what no start can be faster than.
module.exports = {
  expo: {
    name: 'Baseline',
    slug: 'baseline',
    platforms: ['web'],
    web: { bundler: 'metro', output: 'single' },
    experiments: { reactCompiler: true },
  },
};
