import { defineConfig, devices } from '@playwright/test';

/** Journeys run in the exported browser build; `npm test` makes it first. */
export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.test.ts',
  fullyParallel: true,
  timeout: 120_000,
  expect: { timeout: 10_000 }, // a busy computer answers late, not wrongly
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 412, height: 915 },
    // The back end takes any free port and says which; see `wait`.
    baseURL: `http://127.0.0.1:${process.env.SANDBOX_PORT}`,
    launchOptions: { executablePath: process.env.CHROMIUM || '/usr/bin/chromium' },
    trace: 'retain-on-failure',
  },
  webServer: {
    command: 'npx tsx sandbox/server.ts',
    env: { PORT: '0', APP_FOLDER: 'dist/web' },
    wait: { stdout: /port (?<sandbox_port>\d+)/ },
  },
});
