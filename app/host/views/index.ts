/*
 * Gathers the views for the rest of the app, and keeps the code of maps, cameras, PDFs and charts
 * out of the initial load. Those are wrapped so that their import runs when they are first
 * rendered. The ones made with `lazyCommandView` can also be controlled through a ref, while the
 * PDF and chart views take only props.
 */
import { lazyCommandView } from './lazyCommandView';
import { lazyView } from './lazyView';
import type {
  CertiCameraProps,
  ChartProps,
  LifecycleCommands,
  MapCommands,
  MapViewProps,
  PdfViewProps,
  QRCodeScanProps,
  RecordVideoCommands,
  RecordVideoProps,
  ScanCommands,
  WatermarkCameraProps,
  WatermarkCommands,
} from './types';

export * from './types';
export { hasPlatformOrigin, isSameOrigin } from './urls';
export { HtmlView, type HtmlViewProps } from './HtmlView';
export { WebView, type WebViewHandle, type WebViewProps } from './WebView';

export const MapView = lazyCommandView<MapViewProps, MapCommands>(() =>
  import('./map/MapView').then((module) => module.MapView),
);
export const MontiorMapView = MapView; // sic
/**
 * A function, so that nothing loads until a camera view or `readQrCode` needs it. They all share
 * this one module.
 */
const importCameras = () => import('./camera');
export const CertiCameraView = lazyCommandView<CertiCameraProps, LifecycleCommands>(() =>
  importCameras().then((module) => module.CertiCameraView),
);
export const WatermarkCameraView = lazyCommandView<WatermarkCameraProps, WatermarkCommands>(() =>
  importCameras().then((module) => module.WatermarkCameraView),
);
export const RNRecordVideoView = lazyCommandView<RecordVideoProps, RecordVideoCommands>(() =>
  importCameras().then((module) => module.RecordVideoView),
);
export const QRCodeScan = lazyCommandView<QRCodeScanProps, ScanCommands>(() =>
  importCameras().then((module) => module.QRCodeScan),
);
/**
 * Not a view: it rejects if the camera code cannot be loaded.
 */
export const readQrCode = async (path: string) => (await importCameras()).readQrCode(path);

export const PdfView = lazyView<PdfViewProps>(() => import('./documents/PdfView').then((module) => module.PdfView));
export const Chart = lazyView<ChartProps>(() => import('./charts/Chart').then((module) => module.Chart));
