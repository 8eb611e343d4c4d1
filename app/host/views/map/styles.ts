/**
 * Builds one CSS string, filling in the shared colours when the module loads. The first rules give
 * Leaflet's own elements the layout it relies on: panes, tiles and markers start at the top left
 * corner, and a tile stays hidden until Leaflet marks it as loaded. Order matters where selectors
 * are equally specific: the general pane rule (400) must precede the tile pane's (200), or tiles
 * would rise to the overlay's level. `z-index: 0` on `.map` confines these levels to the map. The
 * count and position halos repeat `blue` as decimals (#2A64F4 is 42, 100, 244), so change them
 * together.
 */
const mapColors = { background: '#EEF1F5', line: '#E0E5EC', thinLine: '#E7EBF1', text: '#444', blue: '#2A64F4' };

/**
 * Replaces the map library's style sheet, which refers to pictures that the bundler can't find when it builds the app
 * for phones.
 */
export const mapStyles = `
.map { position: absolute; top: 0; right: 0; bottom: 0; left: 0; z-index: 0; overflow: hidden; outline: 0; background: ${mapColors.background};
  font: 12px/1.4 -apple-system, "PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif;
  touch-action: none; user-select: none; -webkit-user-select: none; -webkit-tap-highlight-color: transparent; }
.map .leaflet-pane, .map .leaflet-tile, .map .leaflet-marker-icon, .map .leaflet-tile-container,
.map .leaflet-pane > svg, .map .leaflet-pane > canvas, .map .leaflet-zoom-box, .map .leaflet-layer {
  position: absolute; left: 0; top: 0; }
.map .leaflet-pane { z-index: 400; }
.map .leaflet-tile-pane { z-index: 200; }
.map .leaflet-overlay-pane { z-index: 400; }
.map .leaflet-marker-pane { z-index: 600; }
.map .leaflet-map-pane svg { overflow: visible; }
.map .leaflet-tile { visibility: hidden; max-width: none; }
.map .leaflet-tile-loaded { visibility: inherit; }
.map .leaflet-zoom-animated { transform-origin: 0 0; }
.map .leaflet-zoom-anim .leaflet-zoom-animated { transition: transform .25s cubic-bezier(0, 0, .25, 1); }
.map .leaflet-zoom-anim .leaflet-tile { transition: none; }
.map .leaflet-pan-anim .leaflet-tile { transition: none; }
.map .leaflet-pane > svg path { pointer-events: none; }
.map .leaflet-pane > svg path.leaflet-interactive { pointer-events: stroke; cursor: pointer; }
.map .leaflet-marker-icon { cursor: pointer; }
.map .leaflet-marker-icon:not(.leaflet-interactive) { pointer-events: none; }
.map .leaflet-control-container > div { position: absolute; z-index: 1000; pointer-events: none; }
.map .leaflet-control { float: left; clear: both; pointer-events: auto; }
.map .leaflet-bottom { bottom: 0; }
.map .leaflet-left { left: 0; }
.map .leaflet-right { right: 0; }
.map .leaflet-top { top: 32%; }
.map .leaflet-right .leaflet-control { float: right; }

.map .grid { box-sizing: border-box; border: solid ${mapColors.line}; border-width: 1px 0 0 1px;
  background: repeating-linear-gradient(${mapColors.thinLine} 0 1px, transparent 1px 64px),
    repeating-linear-gradient(90deg, ${mapColors.thinLine} 0 1px, transparent 1px 64px); }
.map .leaflet-control-scale { margin: 0 0 8px 10px; pointer-events: none; }
.map .leaflet-control-scale-line { box-sizing: border-box; padding: 0 5px; color: ${mapColors.text}; font-size: 11px;
  white-space: nowrap; border: solid #8A94A6; border-width: 0 1.5px 1.5px; background: rgba(255, 255, 255, .5); }
.map .leaflet-control-zoom { margin: 0 10px 0 0; width: 40px;
  border-radius: 8px; background: #fff; box-shadow: 0 1px 5px rgba(17, 17, 17, .2); }
.map .leaflet-control-zoom a { display: block; height: 40px; font-size: 22px; line-height: 38px; text-align: center;
  color: ${mapColors.text}; text-decoration: none; }
.map .leaflet-control-zoom a + a { border-top: 1px solid #EBEBEB; }
.map .leaflet-control-zoom a.leaflet-disabled { color: #CCC; }
.map .leaflet-control-attribution { padding: 0 6px; font-size: 10px; color: #666; background: rgba(255, 255, 255, .6); }

.map .picture { width: 100%; height: 100%; }
.map .plate { position: absolute; top: 100%; left: 50%; padding: 1px 6px; border-radius: 9px; white-space: nowrap;
  transform: translateX(-50%); color: ${mapColors.text}; background: #fff; box-shadow: 0 1px 4px rgba(17, 17, 17, .25); }
.map .count { box-sizing: border-box; display: flex; align-items: center; justify-content: center; width: 100%;
  height: 100%; border: 3px solid rgba(255, 255, 255, .9); border-radius: 50%; color: #fff; font-size: 14px;
  font-weight: 600; background: ${mapColors.blue}; box-shadow: 0 0 0 6px rgba(42, 100, 244, .2); }
.map .here { box-sizing: border-box; width: 100%; height: 100%; border: 3px solid #fff; border-radius: 50%;
  background: ${mapColors.blue}; box-shadow: 0 0 0 8px rgba(42, 100, 244, .18), 0 1px 4px rgba(17, 17, 17, .4); }
`;
