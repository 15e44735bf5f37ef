import { playwright } from '@vitest/browser-playwright'
import type { ViteUserConfig } from 'vitest/config'
import { findChromium } from '../chromium'
import { kitStyles } from '../kit-styles/kitStyles'
import { servedFiles } from '../served-files'
import { areaAliases } from '../typescript/areas.mjs'
import { cachedModules } from './cachedModules'

const ignored = ['**/node_modules/**', '.brisel/**']

/** Generous, since a machine may be busy with other things; whoever passes doesn't wait. */
const patience = { testTimeout: 180_000, hookTimeout: 180_000 }

/** A browser and a busy machine may miss each other once; whoever needed a second try is named at the end. */
const inBrowser = { ...patience, retry: 1 }

/** Packages that only some tests load: finding them one by one would reload those that run, too. */
const metLate = [
  '@floating-ui/react-dom',
  '@tanstack/react-query',
  'culori',
  'dequal',
  'focus-trap',
  'i18next',
  'idb',
  'mobx',
  'mobx-react-lite',
  'motion/react',
  'react-dom/client',
  'react-i18next',
  'tabbable',
  'xstate',
]

/** What runs in a browser or drives one. */
const elsewhere = ['**/*.browser.test.*', 'journeys/**']
const areasOfRules = '{configurations,editor-kit/ui,renderer}/**/*.test.ts'

/** `*.test.ts` runs in Node, `*.browser.test.tsx` in Chromium, `journeys/` drives the started studio from outside. */
export const testConfig = (): ViteUserConfig => ({
  resolve: { alias: areaAliases },
  plugins: [cachedModules(), kitStyles(), servedFiles()],
  // Each icon is a module of its own: bundling them one by one, as they are met, would reload the tests that run.
  optimizeDeps: { exclude: ['@phosphor-icons/react'], include: metLate },
  test: {
    setupFiles: ['./tools/testing/patience.ts'],
    expect: { poll: { timeout: 20_000 } },
    // What a test logs is of interest once it fails.
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        test: {
          name: 'rules',
          include: [areasOfRules],
          exclude: [...ignored, ...elsewhere],
          ...patience,
          sequence: { groupOrder: 0 },
          // Rules keep nothing from one call to the next, so their tests share modules, whose loading takes most of the time.
          isolate: false,
        },
      },
      {
        extends: true,
        test: {
          name: 'node',
          include: ['**/*.test.ts'],
          exclude: [...ignored, ...elsewhere, areasOfRules],
          ...patience,
          sequence: { groupOrder: 0 },
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          setupFiles: ['./tools/testing/focusedFrame.ts'],
          include: ['**/*.browser.test.{ts,tsx}'],
          exclude: ignored,
          ...inBrowser,
          sequence: { groupOrder: 1 },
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
          ...inBrowser,
          sequence: { groupOrder: 2 },
          // Each one runs a whole studio and a browser.
          maxWorkers: 3,
        },
      },
    ],
  },
})
