import type { RefuelTicket, WriteOffData } from './writeOffRefuel';

declare module '@/app/api/apiTypes' {
  interface Services {
    /** `qccode` is the text of the driver's pay code. */
    'oil.driverVerification'(request: WriteOffData & { qccode: string }): Reply<{ pumpOilNo?: string }>;
    /** `qrContent` is the text of the driver's pay code. */
    'repair.scanOrder'(request: { verificationRecordId: string; qrContent: string }): Reply;
  }
  interface ListServices {
    /** Returns the tickets of one station. `randomTime` is always empty. */
    'energy.findGvrOilRecord'(params: { siteNo: string; randomTime?: string }): RefuelTicket[];
  }
}
