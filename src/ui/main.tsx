/*
 * Starts the UI, applying the cached appearance before React's first render; without a root
 * element nothing is drawn.
 */
import './shell/styles/base.css';
import { createRoot } from 'react-dom/client';
import { applyCachedAppearance } from './shell/appearance/appearance';
import { App } from './shell/boot/App';

function start(): void {
  applyCachedAppearance();
  const root = document.getElementById('root');
  if (root) createRoot(root).render(<App />);
}

start();
