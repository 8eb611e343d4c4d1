import { goBack, sendEvent } from '@/app/navigation';
import { ScannerPage } from '@/business/scanner/ScannerPage';

function handOn(text: string) {
  sendEvent('getScanContent', text);
  goBack();
}

/** Scans one code for the screen that asked. */
export const QRCodeScanPage = () => <ScannerPage onScan={handOn} />;
