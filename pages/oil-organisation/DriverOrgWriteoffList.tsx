import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { formatTotal, RecordPage, RecordRow } from '@/business/oil';

/** The fuel purchases that were made with an organisation's cards. */
export function DriverOrgWriteoffList({ route }: ScreenProps<'DriverOrgWriteoffList'>) {
  const { organizationId } = route.params.currentEnterprise;
  return (
    <RecordPage
      title="核销记录"
      searchPlaceholder="搜索卡号/姓名/手机号"
      listSource={{
        ...(organizationId && lists.organisation.pageVerification),
        keyProps: 'verificationRecordId',
      }}
      toRequestFields={({ text, startTime, endTime }) => ({
        organizationId,
        authorizeUserOrCardNo: text,
        startTime,
        endTime,
      })}
      toTotals={({ verificationMoney, verificationNum }) => [
        ['核销总金额', formatTotal(verificationMoney)],
        ['核销次数', String(verificationNum ?? '--')],
      ]}
      picture="embellishPurple"
      renderRow={({ verificationRecordId, verificationStatus: status, ...record }) => (
        <RecordRow
          title={record.stationName}
          tag={{ text: status?.name, color: status?.code === 4 ? Colors.success4 : Colors.text3 }}
          amount={`¥${record.amount ?? ''}`}
          lines={[[`${record.userName ?? ''} ${record.mobile ?? ''}`], [record.createTime]]}
          onClick={() => goTo('DriverOrgWriteoffDetail', { title: '核销', verificationRecordId, status })}
        />
      )}
      emptyText="您暂时还没有核销记录噢~"
    />
  );
}
