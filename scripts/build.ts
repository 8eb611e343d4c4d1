// Writes the browser app as static files, to dist/ or to the given folder: npm run build -- folder
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';

import { programPath } from './servers';

const outputFolder = process.argv[2] ?? 'dist';
const { status } = spawnSync(programPath('expo'), ['export', '--platform', 'web', '--output-dir', outputFolder], {
  // This setting turns exports into plain fields instead of getters, which makes the scripts a tenth smaller, and
  // faster. It is safe, because no module changes an export later.
  env: { ...process.env, EXPO_UNSTABLE_LIVE_BINDINGS: 'false' },
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(status ?? 1);

const indexPath = `${outputFolder}/index.html`;
const html = readFileSync(indexPath, 'utf8');

const [scriptTag, scriptPath] = /<script src="([^"]*\/index-[^"]*)"[^>]*><\/script>/.exec(html)!;
const bundleCode = readFileSync(outputFolder + scriptPath, 'utf8')
  // Put the function of each module in parentheses. Browsers then parse it once instead of twice, because they expect
  // it to run immediately. Most of these functions do.
  .replace(/^__d\((function\([^]*?\})(,\d+,(?:\[[\d,]*\]|\{.*\})\);)$/gm, '__d(($1)$2')
  // React's renderer creates an error when it loads. To record its stack, which nobody reads, the browser would have to
  // parse the whole renderer again.
  .replace(/(?<=\w=)Error\((\w\(519\))\)/, 'Object.create(Error.prototype,{message:{value:$1}})')
  // Run the modules only after the script has ended. Some libraries throw and catch an error while they load. If the
  // script were still running, the browser would parse all of it again to find the error's position.
  .replace(/(?:^__r\(\d+\);\s*)+$(?![^])/m, 'queueMicrotask(() => {\n$&\n});\n');

/**
 * Writes a script and returns its tag. Browsers cache scripts forever by name, so the name has to change with the
 * content.
 */
function writeScript(name: string, text: string) {
  const file = scriptPath.replace(/index-.*/, `${name}-${createHash('md5').update(text).digest('hex')}.js`);
  writeFileSync(outputFolder + file, text);
  return scriptTag.replace(scriptPath, file);
}

// The first third of the modules is React, its renderer and similar code. Put it in a separate script, so that browsers
// parse it in parallel with the rest.
const splitIndex = bundleCode.indexOf('\n__d(', bundleCode.length / 3) + 1;
rmSync(outputFolder + scriptPath);
// React runs every time the app starts. `allFunctionsCalledOnLoad` tells newer browsers to compile all functions of its
// script in advance, so that the page doesn't have to wait for them later.
const scriptTags =
  writeScript('renderer', `//# allFunctionsCalledOnLoad\n${bundleCode.slice(0, splitIndex)}`) +
  writeScript('index', bundleCode.slice(splitIndex));

// The code that several features share is not needed for the first page. The app loads it with the first feature.
const sharedScriptTagPattern = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;
const prefetchTag = '<link rel="prefetch" as="script" data-shared href="$1">';
writeFileSync(indexPath, html.replace(scriptTag, scriptTags).replace(sharedScriptTagPattern, prefetchTag));
