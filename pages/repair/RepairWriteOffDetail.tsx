/*
 * Loads the order's detail and merges it with the list row from the route to fill the shared
 * detail page. The repair items fall back from purposeName to the joined names in purposeList.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { _ } from '@/app/utils';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

/** Details of an order that a driver has paid for. The payer and the time of payment come from the list. */
export const RepairWriteOffDetail = ({ route: { params } }: ScreenProps<'RepairWriteOffDetail'>) => (
  <RecordDetailPage
    title="核销详情"
    result={useServerData(api.repair.orderDetail, { verificationRecordId: params.verificationRecordId })}
    toDetails={(order) => {
      // The later spread wins: a field that both have comes from the loaded order, and one that
      // the order lacks comes from the list row.
      const { userName, mobile, createUserName, createTime, verificationTime } = { ...params.item, ...order };
      return {
        icon: 'iconSuccessGreen',
        state: '已核销',
        amount: _.formatPrice(order.amount ?? ''),
        caption: '核销金额 (元)',
        rows: [
          ['检修项目', order.purposeName || order.purposeList?.map(({ purposeName }) => purposeName).join('、')],
          ['检修车辆', order.carNo],
          ['检修说明', order.remark],
          ['维修卡使用人', [userName, mobile].filter(Boolean).join(' ')],
          ['核销人', createUserName],
          ['创建时间', createTime],
          ['核销时间', verificationTime],
        ],
        proof: order.repairProof ?? null,
        proofLabel: '凭证',
      };
    }}
  />
);
