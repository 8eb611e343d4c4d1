import { goTo } from '@/app/navigation';
import { ScannerPage } from '@/business/scanner/ScannerPage';

import { findOrder } from './pickUps';

/** Reads the pick-up code that a buyer shows on his phone. */
export const GoodsCavScan = () => (
  <ScannerPage
    onScan={(text) => {
      const verificationCode = text.trim();
      goTo('GoodsCavInput', { verificationCode });
      return findOrder(verificationCode);
    }}
  />
);
