import { afterAll } from 'vitest';
import { startDisplay } from '../../scripts/setup/display.mjs';

// One for each test file: on a shared display, a window that opens takes pointer and focus from the others.
afterAll(await startDisplay());
