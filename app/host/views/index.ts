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
export { isPlatformPage, isSameOrigin } from './urls';
export { HtmlView, type HtmlViewProps } from './HtmlView';
export { WebView, type WebViewHandle, type WebViewProps } from './WebView';

export const MapView = lazyCommandView<MapViewProps, MapCommands>(() =>
  import('./map/MapView').then((file) => file.MapView),
);
export const MontiorMapView = MapView; // sic
const cameras = () => import('./camera');
export const CertiCameraView = lazyCommandView<CertiCameraProps, LifecycleCommands>(() =>
  cameras().then((file) => file.CertiCameraView),
);
export const WatermarkCameraView = lazyCommandView<WatermarkCameraProps, WatermarkCommands>(() =>
  cameras().then((file) => file.WatermarkCameraView),
);
export const RNRecordVideoView = lazyCommandView<RecordVideoProps, RecordVideoCommands>(() =>
  cameras().then((file) => file.RecordVideoView),
);
export const QRCodeScan = lazyCommandView<QRCodeScanProps, ScanCommands>(() =>
  cameras().then((file) => file.QRCodeScan),
);
export const readQrCode = async (path: string) => (await cameras()).readQrCode(path);

export const PdfView = lazyView<PdfViewProps>(() => import('./documents/PdfView').then((file) => file.PdfView));
export const Chart = lazyView<ChartProps>(() => import('./charts/Chart').then((file) => file.Chart));
