import { defineConfig } from '@playwright/test';

import { findChromium } from '@/scripts/find-chromium';

export default defineConfig({
  testMatch: '*.journey.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Generous: the journeys share the machine with the rest of the tests.
  timeout: 60000,
  retries: 1,
  expect: { timeout: 10000 },
  outputDir: '../dist/journeys',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'ru-RU',
    timezoneId: 'Europe/Moscow',
    launchOptions: { executablePath: findChromium() },
    screenshot: 'only-on-failure',
  },
});
