import type { ListSource } from '@/app/api/line';
import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import type { FilterSections } from '@/common/filter/sections';

import { noAllocations } from './options';
import { RecordPage } from './RecordPage';
import { RecordRow } from './RecordRow';
import { type Coded, isVehicleCard, totalText } from './records';
import { useReason } from './useReason';

type Allocation = {
  userDistributionRecordId: string;
  cardType?: Coded;
  carNo?: string;
  cardNo?: string;
  /** 1 = active, 2 = recalled. */
  state?: Coded;
  distributionMoney?: number | string;
  authorizeUserName?: string;
  authorizeUserMobile?: string;
  distributionTime?: string;
};

type AllocationRecordPageProps<Sections> = ListSource & {
  search: string;
  /** The sections of the filter. The key of each section is the name of the request field for its selected values. */
  sections: Sections;
  /** Sent with every request. */
  fixed?: object;
  recall: (recalled: { userDistributionRecordId: string; backReason: string }) => Promise<ServerReply>;
  /** Opens the form that allocates money to several cards. */
  allocate: () => unknown;
  open: (record: { title: string; userDistributionRecordId: string }) => unknown;
};

/** The allocations from an account to its sub-cards. Those that are still active can be recalled. */
export function AllocationRecordPage<const Sections extends FilterSections>({
  recall: send,
  open,
  ...props
}: AllocationRecordPageProps<Sections>) {
  const recall = useReason({
    title: '拨油收回',
    note: '拨油收回后拨油款将收回到企业账户',
    placeholder: '请输入收回理由，必填',
    send: (userDistributionRecordId, backReason) => send({ userDistributionRecordId, backReason }),
  });

  const row = (record: Allocation) => {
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
            onClick: () => recall.ask(userDistributionRecordId),
          }
        }
        onClick={() => open({ userDistributionRecordId, title: state?.name ?? '' })}
      />
    );
  };
  return (
    <>
      <RecordPage<Allocation, Sections>
        title="拨油管理"
        action={{ text: '批量拨油', icon: 'iconPiliangBlue', onClick: props.allocate }} // sic
        search={props.search}
        sections={props.sections}
        list={{
          url: props.url,
          methods: props.methods,
          dataPropsName: props.dataPropsName,
          keyProps: 'userDistributionRecordId',
        }}
        fields={({ text, startTime, endTime, choices }) => ({
          authorizeUserOrCardNo: text,
          startTime,
          endTime,
          distributionPurposeIdList: [],
          ...choices,
          ...props.fixed,
        })}
        totals={(data) => [
          ['拨油次数', String(data.distributionNum ?? '--')],
          ['拨油总金额', totalText(data.distributionMoneyTotal)],
          ['拨油收回总金额', data.backMoneyTotal ? String(data.backMoneyTotal) : '--'],
        ]}
        picture="embellishLinhtYellow" // sic
        renderRow={row}
        emptyText={noAllocations}
      />
      {recall.box}
    </>
  );
}
