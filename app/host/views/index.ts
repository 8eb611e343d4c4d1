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
export { sameOrigin } from './addresses';
export { HtmlView, type HtmlViewProps } from './HtmlView';
export { WebView, type WebViewHandle, type WebViewProps } from './WebView';

const preparing = () => import('./Preparing').then((file) => file.Preparing);

export const MapView = commandedView<MapViewProps, MapCommands>(() =>
  import('./map/MapView').then((file) => file.MapView),
);
export const MontiorMapView = MapView; // sic
export const CertiCameraView = commandedView<CertiCameraProps, LifeCycle>(() =>
  import('./camera/CertiCameraView').then((file) => file.CertiCameraView),
);
export const WatermarkCameraView = commandedView<WatermarkCameraProps, WatermarkCommands>(() =>
  import('./camera/WatermarkCameraView').then((file) => file.WatermarkCameraView),
);
export const RNRecordVideoView = commandedView<RecordVideoProps, RecordVideoCommands>(() =>
  import('./camera/RecordVideoView').then((file) => file.RecordVideoView),
);
export const QRCodeScan = commandedView<QRCodeScanProps, ScanCommands>(() =>
  import('./camera/QRCodeScan').then((file) => file.QRCodeScan),
);

export const PdfView = onDemand<PdfViewProps>(preparing);
export const Chart = onDemand<ChartProps>(preparing);
