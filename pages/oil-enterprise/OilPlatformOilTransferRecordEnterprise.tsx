import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type Coded, isVehicleCard, RecordPage, RecordRow, totalText, useReason } from '@/common/oil';

import { loadPurposes } from './petroCards';

type Allocation = {
  userDistributionRecordId: string;
  cardType?: Coded;
  carNo?: string;
  cardNo?: string;
  /** 1 in force, 2 taken back. */
  state?: Coded;
  distributionMoney?: number | string;
  authorizeUserName?: string;
  authorizeUserMobile?: string;
  distributionTime?: string;
};

const purposeOptions = async () => {
  const reply = await loadPurposes();
  if (!reply.success) return undefined;
  return (reply.data ?? []).map(({ purposeName, distributionPurposeId }) => ({
    name: purposeName,
    val: distributionPurposeId,
  }));
};

/** What the enterprise has given to its sub-cards; what is still in force can be taken back. */
export function OilPlatformOilTransferRecordEnterprise() {
  const recall = useReason({
    title: '拨油收回',
    note: '拨油收回后拨油款将收回到企业账户',
    placeholder: '请输入收回理由，必填',
    send: (userDistributionRecordId, backReason) =>
      api.rebate.distributionBack({ userDistributionRecordId, backReason }),
  });

  const row = (record: Allocation, reload: () => void) => {
    const { userDistributionRecordId, state, authorizeUserName, authorizeUserMobile } = record;
    const isInForce = state?.code === 1;
    return (
      <RecordRow
        title={isVehicleCard(record) ? record.carNo : record.cardNo}
        tag={{ text: state?.name, color: isInForce ? Colors.success4 : Colors.text3 }}
        amount={`¥${record.distributionMoney ?? ''}`}
        lines={[
          Boolean(authorizeUserName) && [`${authorizeUserName}  ${authorizeUserMobile ?? ''}`],
          [record.distributionTime],
        ]}
        action={
          isInForce && {
            text: '拨油收回',
            icon: 'iconRepealBlue',
            color: Colors.primary4,
            onClick: () => recall.ask(userDistributionRecordId, reload),
          }
        }
        onClick={() =>
          goTo('OilPlatformOilTransferRecordEnterpriseDetail', { userDistributionRecordId, title: state?.name ?? '' })
        }
      />
    );
  };
  return (
    <>
      <RecordPage<Allocation, typeof sections>
        title="拨油管理"
        action={{
          text: '批量拨油',
          icon: 'iconPiliangBlue', // sic
          onClick: () =>
            goTo('OilPlatformOilTransfer', { routeFrom: 'OilPlatformOilTransferRecordEnterprise', oilType: 'more' }),
        }}
        search="搜索司机姓名/手机号/车牌号/卡号"
        sections={sections}
        list={{
          url: 'fuel-app-api/api/v1/userDistribution/distributionManage',
          methods: 'POST',
          dataPropsName: 'data.pageInfo.list',
          keyProps: 'userDistributionRecordId',
        }}
        fields={({ text, startTime, endTime, choices }) => ({
          authorizeUserOrCardNo: text,
          startTime,
          endTime,
          state: choices?.state,
          cardType: choices?.cardType,
          distributionPurposeIdList: choices?.purposes ?? [],
        })}
        totals={(data) => [
          ['拨油次数', String(data.distributionNum ?? '')],
          ['拨油总金额', totalText(data.distributionMoneyTotal)],
          ['拨油收回总金额', data.backMoneyTotal ? String(data.backMoneyTotal) : '--'],
        ]}
        picture="embellishLinhtYellow" // sic
        renderRow={row}
        emptyText="您暂时还没有拨油记录噢~"
      />
      {recall.box}
    </>
  );
}

const sections = {
  cardType: {
    title: '油卡类型',
    options: [
      { name: '司机油卡', val: 2 },
      { name: '车辆油卡', val: 1 },
    ],
  },
  state: {
    title: '状态',
    options: [
      { name: '已拨油', val: 1 },
      { name: '已收回', val: 2 },
    ],
  },
  purposes: { title: '拨油用途', several: true, folded: true, options: purposeOptions },
} as const;
