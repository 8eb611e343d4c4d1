import { goTo } from '@/app/navigation';
import { ScannerPage } from '@/business/scanner/ScannerPage';

import { openPickUpOrder } from './pickUps';

/** Scans the pick-up code on a buyer's phone. */
export const GoodsCavScan = () => (
  <ScannerPage
    onScan={(text) => {
      const verificationCode = text.trim();
      goTo('GoodsCavInput', { verificationCode });
      return openPickUpOrder(verificationCode);
    }}
  />
);
