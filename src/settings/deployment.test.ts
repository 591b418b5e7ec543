// The variables are set before `require`, because `deployment.ts` reads the environment once,
// while it loads.
test('a slash at the end of a server’s address does no harm', () => {
  Object.assign(process.env, {
    EXPO_PUBLIC_HOST: 'https://gateway.example/',
    EXPO_PUBLIC_BETA_HOST: 'https://beta.example//',
  });
  const { deployment } = require('./deployment');
  expect(deployment).toMatchObject({
    host: 'https://gateway.example',
    betaHost: 'https://beta.example',
  });
});
