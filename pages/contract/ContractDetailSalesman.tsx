/*
 * Loads a logistics contract by its ID and leads on from it to the edit form, a new order or the
 * PDF. The three functions at the top work alike: they fetch what the next page needs, and
 * navigate only if that succeeds; otherwise, they show a tip and the user stays here. The page
 * loads again whenever `rfContractList` is emitted.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, goToByName, type ScreenProps, tip, useDeviceEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { LogisticsContract } from '@/business/contracts/apiTypes';
import {
  BottomSubmitBar,
  EditButton,
  FormSelect,
  LabelRows,
  Loaded,
  QVHeader,
  useServerData,
  useUnitLabelGetter,
} from '@/common';
import { RingRatioChart } from '@/common/charts/RingChart';

import { formatContractLossTerms, formatPlace, formatTotalQuantity, isEmptyOrZero, toPercentage } from './contract';
import { TitledCard } from './parts/TitledCard';

/**
 * The index is `invoiceState`: 1 = yes, 2 = no, 3 = to be invoiced. A missing state is treated as
 * 0, which has no label.
 */
const invoiceLabels = ['', '是', '否', '待开票'];

/**
 * Fetches the contract again instead of passing on the one on the page, because the form works
 * with the data of `queryContractById`. No `contractNo` is passed, so `AddOrEditContract` starts
 * from `detail` and uses `contractId` to reload.
 */
async function openEditForm({ contractId }: LogisticsContract) {
  const reply = await requireData(api.salesman.queryContractById({ id: contractId }));
  if (reply.success) goTo('AddOrEditContract', { detail: reply.data, type: 'edit', contractId });
  else tip(reply.msg);
}

/**
 * Opens a new order that is prefilled from the contract. The order also needs the customer's name and type, so these
 * are loaded first.
 */
async function openOrderForm(contract: LogisticsContract) {
  const openForm = (detail: object) => goToByName('AddOrEditOrder', { detail, type: 'add', addType: 'contract' });
  // Without an owner there is nothing to look up, so the form opens without the customer's name
  // and type.
  if (!contract.ownerId) return openForm(contract);
  const reply = await requireData(api.salesman.getOwner({ id: contract.ownerId }));
  // The owner's fields come after the spread, so they replace any `custName` or `custType` of the
  // contract.
  if (reply.success) openForm({ ...contract, custName: reply.data.name, custType: reply.data.ownerType });
  else tip(reply.msg);
}

/**
 * Prefers the address that the contract already has, and asks the platform only if there is none.
 * A successful reply without data is a normal case here: it means that no PDF exists and gets its
 * own tip.
 */
async function viewPdf({ pdfUrl, contractId }: LogisticsContract) {
  if (pdfUrl) return goTo('ContractPdf', { pdfUrl });
  const reply = await api.salesman.findPdf({ id: contractId });
  if (!reply.success) return tip(reply.msg);
  if (reply.data) goTo('ContractPdf', { pdfUrl: reply.data });
  else tip('暂无合同');
}

function ContractDetails({ contract }: { contract: LogisticsContract }) {
  const getUnitLabel = useUnitLabelGetter();
  const { totalWeightAlready, weightTotal, transportStartTime: start, transportEndTime: end } = contract;
  // Missing quantities count as 0. The chart gets the transported and the remaining quantity: 50
  // of 200 gives 50 and 150. If 250 of 200 were transported, the rest is held at 0, since a ring
  // can't have a negative part.
  const [transportedQuantity, totalQuantity] = [Number(totalWeightAlready ?? 0), Number(weightTotal ?? 0)];
  // If the transported quantity has no unit of its own, it is taken to have the unit of the total,
  // so the comparison below holds and the chart can appear.
  const { weightTotalUnit, weightAlreadyUnit = weightTotalUnit } = contract;
  // Show a percentage only if both quantities have the same unit: tons can't be compared with vehicles.
  const hasPercentage = !isEmptyOrZero(weightTotal) && weightAlreadyUnit === weightTotalUnit;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <TitledCard title={contract.contractName ?? ''}>
        {hasPercentage ? (
          <RingRatioChart
            title={`${toPercentage(transportedQuantity, totalQuantity)}%`}
            subTitle="已运输"
            data={[
              { name: '已运输', value: transportedQuantity },
              { name: '未运输', value: Math.max(0, totalQuantity - transportedQuantity) },
            ]}
          />
        ) : null}
        <LabelRows
          rows={[
            ['合同编号', contract.contractNo],
            ['货主', contract.cargoOwnerName],
            ['所属公司', contract.enterpriseName],
            ['合同期限', start && `${start}至${end ?? ''}`],
            ['已运输量', `${totalWeightAlready ?? 0}${getUnitLabel(contract.weightAlreadyUnit)}`],
            ['总货量', formatTotalQuantity(contract, getUnitLabel)],
          ]}
        />
      </TitledCard>
      <TitledCard title="运输信息">
        <LabelRows
          rows={[
            ['起点', formatPlace(contract, 'From')],
            ['终点', formatPlace(contract, 'To')],
            ['运输货物', contract.goodsName],
            ['运输单价', `${contract.amountPer ?? ''}元/${getUnitLabel(contract.amountPerUnit)}`],
            ['损耗免赔方式', formatContractLossTerms(contract, getUnitLabel)],
            ['是否开票', invoiceLabels[contract.invoiceState ?? 0]],
            ['备注', contract.remark],
          ]}
        />
      </TitledCard>
      <View style={styles.pdf}>
        <FormSelect
          label="合同文件"
          selected={{ value: '查看' }}
          onPress={() => viewPdf(contract)}
          style={styles.pdfRow}
        />
      </View>
    </ScrollView>
  );
}

/** Shows a logistics contract, from which the user can create an order. */
export function ContractDetailSalesman({ route }: ScreenProps<'ContractDetailSalesman'>) {
  const { id } = route.params;
  const result = useServerData(api.salesman.queryContractDetails, { id });
  // `data` is undefined until the contract has loaded, so the edit button does nothing before
  // then. The submit bar needs no such check, because it is rendered only with a contract.
  const { data, reload } = result;
  useDeviceEvent('rfContractList', reload);
  return (
    <View style={styles.page}>
      <QVHeader title="合同详情" renderRight={() => <EditButton onClick={() => data && openEditForm(data)} />} />
      <Loaded result={result}>
        {(contract) => (
          <>
            <ContractDetails contract={contract} />
            <BottomSubmitBar title="新增运输订单" onSubmit={() => openOrderForm(contract)} />
          </>
        )}
      </Loaded>
    </View>
  );
}

/**
 * `overflow: 'hidden'` on `pdf` clips the row inside it to the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  pdf: { marginHorizontal: px2dp(24), marginTop: px2dp(20), borderRadius: px2dp(16), overflow: 'hidden' },
  pdfRow: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(28) },
});
