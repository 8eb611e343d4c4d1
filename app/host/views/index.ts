import { commandedView } from './commands';
import { onDemand } from './onDemand';
import type {
  CertiCameraProps,
  ChartProps,
  LifeCycle,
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
export { isPlatformPage, sameOrigin } from './addresses';
export { HtmlView, type HtmlViewProps } from './HtmlView';
export { WebView, type WebViewHandle, type WebViewProps } from './WebView';

export const MapView = commandedView<MapViewProps, MapCommands>(() =>
  import('./map/MapView').then((file) => file.MapView),
);
export const MontiorMapView = MapView; // sic
const cameras = () => import('./camera');
export const CertiCameraView = commandedView<CertiCameraProps, LifeCycle>(() =>
  cameras().then((file) => file.CertiCameraView),
);
export const WatermarkCameraView = commandedView<WatermarkCameraProps, WatermarkCommands>(() =>
  cameras().then((file) => file.WatermarkCameraView),
);
export const RNRecordVideoView = commandedView<RecordVideoProps, RecordVideoCommands>(() =>
  cameras().then((file) => file.RecordVideoView),
);
export const QRCodeScan = commandedView<QRCodeScanProps, ScanCommands>(() => cameras().then((file) => file.QRCodeScan));
export const readCode = async (path: string) => (await cameras()).readCode(path);

export const PdfView = onDemand<PdfViewProps>(() => import('./documents/PdfView').then((file) => file.PdfView));
export const Chart = onDemand<ChartProps>(() => import('./charts/Chart').then((file) => file.Chart));
