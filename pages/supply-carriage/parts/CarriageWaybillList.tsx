/*
 * Combines a search bar, a list of waybill cards and the sheet for deposit refunds. The bar writes
 * to `search`, which is merged with the id of the source into the request parameters of the list.
 * Refunds and two device events share one `reload`, which acts on the list through its ref. The
 * role passed in as `routerFrom` decides on the company filter, on voiding and on how a waybill is
 * opened.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { receiptStateOptions } from '@/business/waybill';
import { type ListHandle, QVListView, SearchFilterBar, toDateTimeRange } from '@/common';

import type { SharedCargoWaybill } from '../sharedCargoWaybill';
import { useDepositRefund } from '../useDepositRefund';

import { SharedCargoWaybillCard } from './SharedCargoWaybillCard';

type CarriageWaybillListProps = {
  /** Id of the source. */
  id: string;
  /**
   * Sent as an empty string if it is missing.
   */
  orderId?: string;
  /** Only waybills with these states are listed, until the user changes the filter. */
  status?: readonly number[];
  /**
   * The role of the user. Without it there is no company filter and no voiding, and waybills open
   * the way they do for carriers.
   */
  routerFrom?: 'Carriage' | 'Publish';
};

/**
 * The page name handed to the cards. It is separate from the prop of the same name, which is
 * therefore renamed to `companyRole` wherever it is read.
 */
const routerFrom = 'SupplySharingSourceAndCarriageDetail';

/**
 * The position of a state name is its code, from 0 for '待接单' to 5 for '作废', so the order of the
 * names matters. Spreading `false` adds nothing, which leaves out the company filter for everyone
 * but publishers.
 */
const createSections = ({ status, routerFrom: companyRole }: CarriageWaybillListProps) => ({
  ...(companyRole === 'Publish' && { enterpriseName: { title: '承运物流', placeholder: '请输入物流公司名称' } }),
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'] },
  status: {
    title: '订单状态',
    multiple: true as const,
    options: ['待接单', '待装货', '运输中', '已送达', '已完成', '作废'].map((name, val) => ({ name, val })),
    initialValue: status,
  },
  receiptState: { title: '回单状态', options: receiptStateOptions },
});

/** The waybills for a source, with the actions for its carrier or its publisher. */
export const CarriageWaybillList = observer(function CarriageWaybillList(props: CarriageWaybillListProps) {
  const { id, orderId = '', status = [], routerFrom: companyRole } = props;
  const isPublisher = companyRole === 'Publish';
  const { modCode } = useStore().userStore;
  // Created once, so the sections stay the same object across renders and don't follow later
  // changes of the props.
  const [sections] = useState(() => createSections(props));
  // Starts with the states from the props, so that the list is filtered before the user touches
  // the bar: [1, 2] becomes '1,2'.
  const [search, setSearch] = useState<Partial<ListParams<'supply.pageSourceOrderWaybill'>>>({ status: status.join() });
  const listRef = useRef<ListHandle>(null);
  // Does nothing while the list isn't mounted.
  const reload = () => listRef.current?._init();
  const { sheet, ...depositActions } = useDepositRefund(reload);
  useDeviceEvent('flist', reload);
  useDeviceEvent('refrashTransportList', reload);

  /** On the details page, carriers can process the waybill, while publishers can only view it. */
  const openWaybill = (row: SharedCargoWaybill) =>
    goTo('TrandsportOrderDetail', {
      transportId: row.id,
      row,
      routerFrom: isPublisher ? 'SupplySharingSourceWaybillOrder' : 'TransportOrderMain',
    });
  // A new search replaces the whole `search` object, so a cleared filter doesn't linger from the
  // previous search.
  return (
    <>
      <SearchFilterBar
        countedSections="requested"
        actionText="搜索"
        placeholder="输入车牌号"
        sections={sections}
        submitOnReset
        onChange={(carNo, { creationDates, status: states, receiptState = '', enterpriseName = '', ...otherFilters }) =>
          setSearch({
            carNo,
            ...toDateTimeRange(creationDates),
            status: states.join(),
            receiptState,
            enterpriseName,
            ...otherFilters,
          })
        }
      />
      <QVListView
        {...lists.supply.pageSourceOrderWaybill}
        ref={listRef}
        params={{ sourceId: id, orderId, ...search }}
        renderRow={(waybill) => (
          <SharedCargoWaybillCard
            {...depositActions}
            waybill={waybill}
            routerFrom={routerFrom}
            canRefund={modCode === 'cargoOwner'}
            canVoid={companyRole === 'Carriage'}
            openWaybill={openWaybill}
          />
        )}
        emptyText="暂未搜索到相关信息"
        style={styles.list}
      />
      {sheet}
    </>
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.fill4 },
});
