import { availableParallelism } from 'node:os';
import { defineConfig, type ViteUserConfig } from 'vitest/config';
import { blockFirstFrame } from './scripts/vite/blockFirstFrame.ts';
import { scriptText } from './scripts/vite/scriptText.ts';
import { sourceLocations } from './scripts/vite/sourceLocations.ts';
import { threadText } from './scripts/vite/threadText.ts';

const backEnd: ViteUserConfig = {
  // Packages are loaded from node_modules at run time, but fonts go into the pages that the back end writes.
  ssr: { noExternal: [/^@fontsource/] },
  build: {
    target: 'node20',
    emptyOutDir: false,
    // Beside the entry, so that any code finds the build's folder from its own address.
    rolldownOptions: { output: { chunkFileNames: '[name]-[hash].js' } },
  },
};

const ui: ViteUserConfig = {
  root: 'src/ui',
  base: './',
  plugins: [blockFirstFrame()],
  // Pages come from the local disk, so size matters little; their content policy allows nothing inline.
  build: {
    assetsInlineLimit: 0,
    modulePreload: false,
    chunkSizeWarningLimit: Infinity,
    emptyOutDir: false,
    // The oldest browser that knows the anchors of the menus.
    cssTarget: 'chrome131',
  },
};

const tests: ViteUserConfig = {
  test: {
    // Otherwise every style sheet is imported as empty text, also with ?raw.
    css: true,
    projects: [
      {
        extends: true,
        test: { name: 'unit', include: ['{src,scripts}/**/*.test.{ts,tsx}'], testTimeout: 30_000 },
      },
      {
        extends: true,
        test: {
          name: 'e2e',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/support/globalSetup.ts',
          setupFiles: 'tests/support/ownDisplay.ts',
          testTimeout: 120_000,
          hookTimeout: 120_000,
          expect: { poll: { timeout: 15_000 } },
          // Each worker drives a program and a browser, which need cores of their own.
          maxWorkers: Math.max(2, Math.floor(availableParallelism() / 2)),
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
};

/** The scripts name the mode, the folder to write to and, for Node, the entry. */
const modes: Readonly<Record<string, ViteUserConfig>> = {
  backEnd,
  dev: { ...backEnd, build: { ...backEnd.build, sourcemap: true } },
  ui,
  bench: { ...backEnd, plugins: [sourceLocations()] },
  test: tests,
};

export default defineConfig(({ mode }) => {
  const config = modes[mode];
  if (!config) throw new Error(`Choose a mode: ${Object.keys(modes).join(', ')}.`);
  return { ...config, publicDir: false, plugins: [scriptText(), threadText(), config.plugins] };
});
