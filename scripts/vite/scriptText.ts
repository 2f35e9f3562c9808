import { build, type Plugin } from 'vite';

const SCRIPT_QUERY = /\?(?:global=(\w+)&)?script$/;

/** Lets a module be imported as the text of a classic script; `imports.d.ts` shows the two forms. */
export function scriptText(): Plugin {
  return {
    name: 'script-text',
    enforce: 'pre',
    load: {
      filter: { id: SCRIPT_QUERY },
      async handler(id) {
        const { code, moduleIds } = await bundleScript(id.replace(SCRIPT_QUERY, ''), SCRIPT_QUERY.exec(id)?.[1]);
        for (const file of moduleIds.filter((moduleId) => !/[\0?]/.test(moduleId))) this.addWatchFile(file);
        return { code: `export default ${JSON.stringify(safeInHtml(code.trim()))};`, moduleType: 'js' };
      },
    },
  };
}

async function bundleScript(entry: string, globalName: string | undefined) {
  const result = await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    plugins: [scriptText()],
    define: { 'process.env.NODE_ENV': '"production"' },
    build: {
      write: false,
      modulePreload: false,
      rolldownOptions: {
        input: entry,
        preserveEntrySignatures: globalName ? 'strict' : false,
        output: { format: 'iife', name: globalName, strict: true },
      },
    },
  });
  if (!('output' in result)) throw new Error(`${entry} gave no script.`);
  return result.output[0];
}

/** Both sequences change where an HTML parser ends a script; the escapes mean the same in texts and patterns. */
function safeInHtml(code: string): string {
  return code.replace(/<\/(script)/gi, '<\\/$1').replaceAll('<!--', '<!\\x2d-');
}
