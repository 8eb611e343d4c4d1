import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { _ } from '@/app/utils';
import { withProgress } from '@/common';
import { createActionGuard } from '@/common/buttons/useGuardedPress';

/** What a pump has reported. Money is in fen, volume in hundredths of a litre. */
export type RefuelTicket = {
  id: string | number;
  siteNo?: string;
  gunNo?: string | number;
  amount?: number;
  gasType?: string;
  price?: number;
  liter?: number;
  createTime?: string;
};

/** A fuel purchase to charge to a driver. `tcc` is the ticket's `id`; the other values are the ticket's own. */
export type WriteOffData = Omit<RefuelTicket, 'id' | 'createTime'> & { tcc: RefuelTicket['id'] };

/**
 * Converts a ticket to a param for the scanner page, which sends it to the platform with the scanned pay code. The
 * values stay in the pump's units.
 */
export const toWriteOffData = ({
  id: tcc,
  siteNo,
  gunNo,
  amount,
  gasType,
  price,
  liter,
}: RefuelTicket): WriteOffData => ({
  siteNo,
  tcc,
  gunNo,
  amount,
  gasType,
  price,
  liter,
});

/** Returns the nozzle and the amount in yuan, by which a station attendant recognises a fuel purchase. */
export const formatRefuel = ({ gunNo, amount }: WriteOffData) =>
  [gunNo && `${gunNo}号枪`, amount && `￥${_.calculatJD(amount, 1)}`].filter(Boolean).join(' ');

const openRecords = () => goTo('OilPlatformWriteOffRecord');

/** Returns the time of the latest scan of a pay code, according to the phone's clock. */
export const getLastScanTime = () => lastScanAt;
let lastScanAt = 0;

async function charge(payCode: string, writeOffData: WriteOffData) {
  lastScanAt = Date.now();
  const reply = await withProgress('核销中...', () =>
    api.oil.driverVerification({ ...writeOffData, qccode: payCode.trim() }),
  );

  if (reply.success) {
    const pumpOilNo = reply.data?.pumpOilNo;
    if (!pumpOilNo) {
      // The list of records shows the fuel purchase as 未核销 until it has been paid for.
      tip('已提交核销，等待付款完成');
      return openRecords();
    }
    return goTo('WriteOffDetails', { pumpOilNo, backRouteName: 'OilPlatformWriteOffForOil', scannedAt: Date.now() });
  }
  // If no reply arrived, the driver may have paid anyway. The list of records shows whether they have.
  const isUnclear = reply.isLost;
  showMessageBox({
    title: isUnclear ? '核销结果未知' : '核销失败',
    text: isUnclear ? '请先在核销记录中确认该笔加油是否已核销，避免重复扣款' : reply.msg,
    okText: isUnclear ? '查看核销记录' : '确定',
    okFn: isUnclear ? openRecords : undefined,
    isClickBg: false,
  });
}

// A scanner may report the same code several times.
const runUnlessBusy = createActionGuard();
/** Charges a fuel purchase to the pay code that the station attendant has scanned. */
export const writeOffRefuel = (payCode: string, writeOffData: WriteOffData) =>
  runUnlessBusy(() => charge(payCode, writeOffData));
