import type { Plugin } from 'vite';

/**
 * Has the browser draw nothing until the page's script has applied the remembered theme; a light page would flash dark.
 * The attribute cannot stand in "index.html", since the build writes the script element anew.
 */
export function blockFirstFrame(): Plugin {
  return {
    name: 'block-first-frame',
    transformIndexHtml: {
      order: 'post',
      handler: (html) => html.replace('<script type="module"', '$& blocking="render"'),
    },
  };
}
