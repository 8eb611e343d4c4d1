import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { goBack, tip, useOnFocus } from '@/app/navigation';
import { fileIds, usePickedPhotos, withProgress } from '@/common';
import { tellRefusal } from '@/common/oil';

import { newOrder, type OrderForm, orderOf, type RepairItem, type RepairOrder } from './orders';
import type { Vehicle } from './vehicles';

const formOf = ({ amount, purposeList, remark, carNo, carId, repairProof }: RepairOrder): OrderForm => ({
  amount: String(amount ?? ''),
  chosen: (purposeList ?? []).map(({ repairPurposeId }) => repairPurposeId),
  remark: remark ?? '',
  vehicle: { carNo: carNo ?? '', carId: carId ?? '' },
  proof: fileIds(repairProof),
});

/** A repair order while it is written, with what there is to choose from. */
export function useOrderForm(verificationRecordId?: string) {
  const [form, setForm] = useState(newOrder);
  const [items, setItems] = useState<RepairItem[]>([]);
  const [vehicles, setVehicles] = useState<Vehicle[]>([]);
  const change = (fields: Partial<OrderForm>) => setForm((now) => ({ ...now, ...fields }));

  useEffect(() => {
    void api.fleet.listArchives<Vehicle[] | null>({ carNo: '' }).then((reply) => {
      if (reply.success) setVehicles(reply.data ?? []);
    });
    if (!verificationRecordId) return;
    void api.repair.orderDetail<RepairOrder>({ verificationRecordId }).then((reply) => {
      if (reply.success) setForm(formOf(reply.data));
      else tip(reply.msg);
    });
  }, [verificationRecordId]);
  // Items may have been added or changed meanwhile.
  useOnFocus(async () => {
    const reply = await api.repair.queryPurposeList<RepairItem[] | null>({});
    if (reply.success) setItems(reply.data ?? []);
    else tip(reply.msg);
  });
  const { arm } = usePickedPhotos<void>('EntRepairAdd', (ids) =>
    setForm((now) => ({ ...now, proof: [...now.proof, ...ids] })),
  );

  const toggle = (id: string) =>
    setForm((now) => ({
      ...now,
      chosen: now.chosen.includes(id) ? now.chosen.filter((other) => other !== id) : [...now.chosen, id],
    }));

  async function save() {
    const order = orderOf(form, items);
    if (typeof order === 'string') return tip(order);
    const reply = await withProgress('提交中...', () =>
      verificationRecordId ? api.repair.editOrder({ ...order, verificationRecordId }) : api.repair.createOrder(order),
    );
    // The list loads anew when it is in front again.
    if (reply.success) goBack();
    else tellRefusal(reply, goBack, tip, '检修单可能已经保存');
  }

  return { form, items, vehicles, change, toggle, arm, save };
}
