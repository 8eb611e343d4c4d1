import { goBack, sendEvent } from '@/app/navigation';
import { ScannerPage } from '@/business/scanner/ScannerPage';

function handOn(text: string) {
  sendEvent('getScanContent', text);
  goBack();
}

/** Scans one code for the page that opened it. */
export const QRCodeScanPage = () => <ScannerPage onScan={handOn} />;
