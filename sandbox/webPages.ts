import { type Handlers, RawReply } from './handlers';

const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/**
 * Returns the address of a page that replaces one of the platform's web pages. The app passes its session to this page.
 */
export const createWebPageUrl = (sandboxUrl: string, title: string) =>
  `${sandboxUrl}/sandbox/page/${encodeURIComponent(title)}`;

/** The page lists the parameters that it received. For a session token, it only shows whether there is one. */
export const webPageHandlers: Handlers = {
  'GET sandbox/page/{title}'({ params: { title = '', ...receivedParams } }) {
    const rows = Object.entries(receivedParams).map(([name, value = '']) => {
      const displayedValue = name === 'X-Auth-Token' ? (value ? '已带入' : '缺失') : value;
      return `<tr><th>${escapeHtml(name)}</th><td>${escapeHtml(displayedValue)}</td></tr>`;
    });
    const html = `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>body{font:16px/1.6 system-ui;color:#111;margin:24px}th{text-align:left;padding-right:16px;color:#666}</style>
<h1>${escapeHtml(title)}</h1><p>这是平台网页的替身。</p><table>${rows.join('')}</table></html>`;
    return new RawReply(html, 'text/html');
  },
};
