import { goBack, sendDeviceEvent } from '@/app/navigation';
import { ScannerPage } from '@/business/scanner/ScannerPage';

function returnText(text: string) {
  sendDeviceEvent('getScanContent', text);
  goBack();
}

/** Scans a code, and returns it to the page that opened the scanner. */
export const QRCodeScanPage = () => <ScannerPage onScan={returnText} />;
