/*
 * Sorts the tests into three Vitest projects by file name and folder. Each takes the import paths
 * and the plugin from the top through `extends: true`, and adds its own patterns and time limits.
 * The `node` pattern would also match `a.browser.test.ts` and `journeys/a.test.ts`, so that
 * project has to exclude both. Journeys get 120 seconds for a test or hook, where the others give
 * a test 20.
 */
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { findChromium } from './tools/chromium'
import { servedFiles } from './tools/served-files'
import { areaAliases } from './tools/typescript/areas.mjs'

/**
 * Setting `exclude` replaces Vitest's default list, so `node_modules` has to be named here.
 */
const ignored = ['**/node_modules/**', '.brisel/**']

/** `*.test.ts` runs in Node, `*.browser.test.tsx` in Chromium, `journeys/` drives the started studio from outside. */
export default defineConfig({
  resolve: { alias: areaAliases },
  plugins: [servedFiles()],
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'node',
          include: ['**/*.test.ts'],
          exclude: [...ignored, '**/*.browser.test.*', 'journeys/**'],
          testTimeout: 20_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['**/*.browser.test.{ts,tsx}'],
          exclude: ignored,
          testTimeout: 20_000,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findChromium() } }),
            instances: [{ browser: 'chromium', viewport: { width: 1200, height: 800 } }],
          },
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: ['journeys/**/*.test.ts'],
          exclude: ignored,
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
})
