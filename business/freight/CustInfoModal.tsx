/*
 * Turns an order's contact fields into label and value rows for a sheet, the business contact
 * first; a missing follower list simply adds no rows.
 */
import { InfoSheet } from '@/common';

import type { TransportOrder } from './apiTypes';

type CustInfoModalProps = {
  visible: boolean;
  onClose: () => void;
  detail: Pick<TransportOrder, 'businessName' | 'businessMobile' | 'followerVOList'>;
};

/**
 * Empty strings count as missing too, so a lone name "A" gives "A | --".
 */
const formatContact = (name?: string, mobile?: string) => `${name || '--'} | ${mobile || '--'}`;

/** Shows the customer's business contact and the contacts who keep track of the shipment. */
export const CustInfoModal = ({ visible, onClose, detail }: CustInfoModalProps) => (
  <InfoSheet
    visible={visible}
    onClose={onClose}
    title="客户信息"
    rows={[
      ['业务联系人', formatContact(detail.businessName, detail.businessMobile)],
      ...(detail.followerVOList ?? []).map(({ name, mobile }) => ['运输跟进人', formatContact(name, mobile)] as const),
    ]}
  />
);
