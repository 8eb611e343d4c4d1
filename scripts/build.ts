// Writes the browser app as static files, to dist/ or to the folder given: npm run build -- folder
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';

const output = process.argv[2] ?? 'dist';
const { status } = spawnSync('node_modules/.bin/expo', ['export', '--platform', 'web', '--output-dir', output], {
  // Exports are plain fields then, not getters: a tenth less to read, and quicker. No module changes one later.
  env: { ...process.env, EXPO_UNSTABLE_LIVE_BINDINGS: 'false' },
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(status ?? 1);

const page = `${output}/index.html`;
const html = readFileSync(page, 'utf8');

const [script, path] = /<script src="([^"]*\/index-[^"]*)"[^>]*><\/script>/.exec(html)!;
const modules = readFileSync(output + path, 'utf8')
  // Browsers only skim a function that may never run, and read it again in whole when it does; not one in brackets. Most
  // modules of the first load run at once.
  .replace(/^__d\((function\([^]*?\})(,\d+,(?:\[[\d,]*\]|\{.*\})\);)$/gm, '__d(($1)$2')
  // The renderer keeps an error at hand from the start. For a stack that nobody reads the browser would parse the whole
  // renderer once more.
  .replace(/(?<=\w=)Error\((\w\(519\))\)/, 'Object.create(Error.prototype,{message:{value:$1}})')
  // Some libraries throw and catch an error while they load. While the script itself is running, the browser then
  // parses it once more in whole, to know the place; so the modules run right after it.
  .replace(/(?:^__r\(\d+\);\s*)+$(?![^])/m, 'queueMicrotask(() => {\n$&\n});\n');

/** Gives the tag of a script. Browsers keep a script for good by its name: that has to change with what stands in it. */
function write(name: string, text: string) {
  const file = path.replace(/index-.*/, `${name}-${createHash('md5').update(text).digest('hex')}.js`);
  writeFileSync(output + file, text);
  return script.replace(path, file);
}

// The first third of them is React, its renderer and the like, which every start runs. Browsers read that beside the rest;
// newer ones are told to prepare all of it meanwhile, not each function when the page already waits for it.
const rest = modules.indexOf('\n__d(', modules.length / 3) + 1;
rmSync(output + path);
const scripts =
  write('renderer', `//# allFunctionsCalledOnLoad\n${modules.slice(0, rest)}`) + write('index', modules.slice(rest));

// What several features share is not needed for the first screen; the app fetches it with the first feature.
const shared = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;
const ahead = '<link rel="prefetch" as="script" data-shared href="$1">';
writeFileSync(page, html.replace(script, scripts).replace(shared, ahead));
