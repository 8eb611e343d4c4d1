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

const [, scriptPath] = /<script src="([^"]*\/index-[^"]*)"[^>]*><\/script>/.exec(html)!;
const bundleCode = readFileSync(outputFolder + scriptPath, 'utf8')
  // Run the modules only after the script has ended. Some libraries throw and catch an error while they load. If the
  // script were still running, the browser would parse all of it again to find the error's position.
  .replace(/(?:^__r\(\d+\);\s*)+$(?![^])/m, 'queueMicrotask(() => {\n$&\n});\n');
// This comment tells newer browsers to compile all functions in advance, so that the page doesn't have to wait for them
// later.
const code = `//# allFunctionsCalledOnLoad\n${bundleCode}`;
// Browsers cache scripts forever by name, so the name has to change with the content.
const newScriptPath = scriptPath.replace(/index-.*/, `index-${createHash('md5').update(code).digest('hex')}.js`);
rmSync(outputFolder + scriptPath);
writeFileSync(outputFolder + newScriptPath, code);

// The code that several features share is not needed for the first page. The app loads it with the first feature.
const sharedScriptTagPattern = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;
const prefetchTag = '<link rel="prefetch" as="script" data-shared href="$1">';
writeFileSync(indexPath, html.replace(scriptPath, newScriptPath).replace(sharedScriptTagPattern, prefetchTag));
