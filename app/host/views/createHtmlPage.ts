import { config } from '@/app/config/config';

import { toSafeUrl } from './urls';

/**
 * Disables elements that could open another page or app without a tap, such as a `<meta>` refresh or an `<iframe>` with
 * a phone number. Only renames their tags, because a pattern can't reliably find the end of a tag.
 */
const withoutAutoNavigation = (html: string) => html.replace(/<(meta|iframe|object|embed)/gi, '<wbr');

/** Disables links to other parts of the same text, because they would open the browser. */
const withoutAnchorLinks = (html: string) => html.replace(/\shref(\s*=\s*["']?#)/gi, ' data-href$1');

const stylePattern = /<style[^]*?(?:<\/style|$)|\sstyle\s*=\s*("[^"]*"|'[^']*'|[^\s>]*)/gi;
const viewportHeightPattern = /([:\s(,-])([\d.]+)[dls]?v(?:h|b|max)\b/gi;
/**
 * Replaces sizes that depend on the height of the frame: "50vh" becomes "400px". The frame is as tall as its content,
 * so both would grow forever otherwise.
 */
const withFixedHeights = (html: string) =>
  html.replace(stylePattern, (style) =>
    style.replace(viewportHeightPattern, (_, prefix, percentage) => `${prefix}${Number(percentage) * 8}px`),
  );

/** Maximum height of the frame. Only content whose height still depends on the frame would be taller. */
const maxFrameHeight = 100_000;
export const limitHeight = (height: number) => Math.min(Math.ceil(height), maxFrameHeight);

/**
 * Wraps HTML that does not come from the app itself in a complete page. Scripts in the HTML don't run, and links open
 * outside the app. Images with relative URLs are loaded from the platform. `flow-root` makes the body as tall as its
 * content, including margins.
 */
export const createHtmlPage = (html: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<base href="${toSafeUrl(config.host)}" target="_blank">
<style>
html { color-scheme: only light; -webkit-text-size-adjust: 100%; }
* { max-width: 100%; touch-action: pan-x pan-y; }
html, body { position: static !important; height: auto !important; min-height: 0 !important; }
body { display: flow-root; margin: 0; padding-top: 10px; overflow: hidden; color: #444;
  word-break: break-word; overflow-wrap: anywhere;
  font: 14px/1.7 -apple-system, "PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif; }
p, ul, ol, li, span { margin-left: 10px; margin-right: 10px; }
img { margin: 0; padding: 0; border: 0; }
img, video, table { max-width: 100% !important; }
img, video { height: auto !important; }
table[width], table[style*="width"] { width: 100% !important; }
col, td, th { width: auto !important; white-space: normal !important; }
</style>
</head>
<body>${withFixedHeights(withoutAnchorLinks(withoutAutoNavigation(html)))}</body>
</html>`;
