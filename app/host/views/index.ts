import { commandedView } from './commands';
import { onDemand } from './onDemand';
import type {
  CertiCameraProps,
  ChartProps,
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
export { sameOrigin } from './addresses';
export { HtmlView, type HtmlViewProps } from './HtmlView';
export { WebView, type WebViewHandle, type WebViewProps } from './WebView';

const preparing = () => import('./Preparing').then((file) => file.Preparing);

export const MapView = commandedView<MapViewProps, MapCommands>(() =>
  import('./map/MapView').then((file) => file.MapView),
);
export const MontiorMapView = MapView; // sic
export const CertiCameraView = commandedView<CertiCameraProps, object>(preparing);
export const WatermarkCameraView = commandedView<WatermarkCameraProps, WatermarkCommands>(preparing);
export const RNRecordVideoView = commandedView<RecordVideoProps, RecordVideoCommands>(preparing);
export const QRCodeScan = commandedView<QRCodeScanProps, ScanCommands>(preparing);

export const PdfView = onDemand<PdfViewProps>(preparing);
export const Chart = onDemand<ChartProps>(preparing);
