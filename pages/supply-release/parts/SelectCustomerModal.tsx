/*
 * Fits the shared search sheet to cargo owners, with a name and an owner type tag in each row. The
 * typed text becomes the `name` parameter of the paged list, so no `onSearch` is needed. A chosen
 * customer is passed on whole under the fixed key `selectCustomerMap`.
 */
import { StyleSheet } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { cache } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import { QVListView, QVTag, Text } from '@/common';

import type { NamedItem } from '../sourceForm';

import { SearchPickSheet } from './SearchPickSheet';

/**
 * The history stores whole rows, so `ownerType` has to be part of the row for the tag to be drawn
 * without a new request. Type 1 is tagged 个人 and any other value, including a missing one, 企业.
 */
type CustomerRow = NamedItem & Pick<Customer, 'ownerType'>;
type SelectCustomerModalProps = {
  selectCustomerVisible: boolean;
  chagneSelectVisible: () => void; // sic
  onChange: (key: 'selectCustomerMap', customer: CustomerRow) => unknown;
};

/** A sheet for selecting the cargo owner for whom the source is published. */
export const SelectCustomerModal = ({ onChange, ...props }: SelectCustomerModalProps) => (
  <SearchPickSheet<CustomerRow>
    visible={props.selectCustomerVisible}
    onClose={props.chagneSelectVisible}
    title="选择客户名称"
    placeholder="输入客户名"
    historyKey={cache.SELECT_CUSTOMER_HISTORY_LIST}
    onSelect={(customer) => onChange('selectCustomerMap', customer)}
    renderRow={({ name, ownerType }) => (
      <>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <QVTag name={ownerType === 1 ? '个人' : '企业'} type={ownerType === 1 ? 'default' : 'blue'} />
      </>
    )}
    renderResults={(name, renderSelectableRow) => (
      <QVListView
        {...lists.salesman.pageOwner}
        params={{ name }}
        renderRow={renderSelectableRow}
        emptyText="未搜索到相应客户名称"
      />
    )}
  />
);

const styles = StyleSheet.create({
  name: { flex: 1, marginRight: px2dp(16), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
