import { config } from '@/app/config/config';

import { webAddress } from './addresses';

/** A "refresh" would lead the reader away without a tap; only the start of a tag's name can be told apart for sure. */
const withoutMeta = (html: string) => html.replace(/<meta/gi, '<wbr');

/**
 * The page around a text with markup that came from outside. None of the text's own scripts run, its links open elsewhere,
 * and pictures without a server's name come from the platform. The body holds the margins of what is in it, so that its
 * height is the height of the text.
 */
export const htmlPage = (html: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<base href="${webAddress(config.host)}" target="_blank">
<style>
html { -webkit-text-size-adjust: 100%; }
* { max-width: 100%; touch-action: pan-x pan-y; }
body { display: flow-root; margin: 0; padding-top: 10px; overflow: hidden; overflow-wrap: anywhere; color: #444;
  font: 14px/1.7 -apple-system, "PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif; }
p, ul, ol, li, span { margin-left: 10px; margin-right: 10px; }
img { margin: 0; padding: 0; border: 0; }
img, video, table { max-width: 100% !important; }
img, video { height: auto !important; }
</style>
</head>
<body>${withoutMeta(html)}</body>
</html>`;
