import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'unit',
          environment: 'happy-dom',
          include: ['{src,otherApplications,config,reference,scripts,services}/**/*.test.ts'],
          setupFiles: ['config/testing.ts', 'reference/Data.ts'],
          // Some import half the portal, which takes its time beside the walks.
          testTimeout: 30_000,
        },
      },
      {
        test: {
          name: 'walks',
          environment: 'node',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/freshBuild.ts',
          testTimeout: 60_000,
          hookTimeout: 60_000,
          // As long as the browser is given for everything else.
          expect: { poll: { timeout: 8000 } },
        },
      },
    ],
  },
})
