import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { goBack, pushPage, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { showFailure, useFormRecord, useWatermarkPhotos, withProgress } from '@/common';

import { type RepairOrderForm, toOrderRequestOrError, toRepairOrderForm } from './orders';
import { loadRepairItems, useRepairItems } from './useRepairItems';
import type { Vehicle } from './vehicles';

/** The form of a repair order, and the items and vehicles to select from. */
export function useOrderForm(initialForm: RepairOrderForm, verificationRecordId?: string) {
  const [form, setForm, , rebase] = useFormRecord(() => initialForm);
  const itemsResult = useRepairItems();
  /** Undefined until the vehicles have loaded. A plate number can be typed without them. */
  const [vehicles, setVehicles] = useState<Vehicle[]>();
  const changeFields = (fields: Partial<RepairOrderForm>) => setForm((previous) => ({ ...previous, ...fields }));

  async function loadVehicles() {
    const reply = await api.fleet.listArchives({ carNo: '' });
    if (reply.success) setVehicles(reply.data ?? []);
  }
  useEffect(() => void loadVehicles(), []);
  const { expectPhotos } = useWatermarkPhotos<void>((photoIds) =>
    setForm((previous) => ({ ...previous, proof: [...previous.proof, ...photoIds] })),
  );

  const toggleItem = (id: string) =>
    setForm((previous) => ({
      ...previous,
      selectedItemIds: previous.selectedItemIds.includes(id)
        ? previous.selectedItemIds.filter((other) => other !== id)
        : [...previous.selectedItemIds, id],
    }));

  async function save() {
    if (!itemsResult.data) return tip(itemsResult.failed ? '检修项加载失败' : '检修项正在加载，请稍候');
    const order = toOrderRequestOrError(form, itemsResult.data);
    if (typeof order === 'string') return tip(order);
    const reply = await withProgress('提交中...', async () => {
      if (!verificationRecordId) return api.repair.createOrder(order);
      // Also reload the station's list of items: a colleague may have created a new item and added it to this order.
      const [orderReply, itemsReply] = await Promise.all([
        requireData(api.repair.orderDetail({ verificationRecordId })),
        loadRepairItems(),
      ]);
      if (!orderReply.success) return void tip(orderReply.msg);
      if (!itemsReply.success) return void tip(itemsReply.msg);
      // The amount belongs to the selected items, so the two fields are merged as a pair.
      const mergedOrder = toOrderRequestOrError(
        rebase(toRepairOrderForm(orderReply.data), [['selectedItemIds', 'amount']]),
        itemsReply.data,
      );
      return typeof mergedOrder === 'string'
        ? void tip(mergedOrder)
        : api.repair.editOrder({ ...mergedOrder, verificationRecordId });
    });
    if (!reply) return;
    if (!reply.success) return showFailure(reply, () => pushPage('MaintenanceMain'), tip, '检修单可能已经保存');
    tip('提交成功');
    goBack();
  }

  return { form, itemsResult, vehicles, loadVehicles, changeFields, toggleItem, expectPhotos, save };
}
