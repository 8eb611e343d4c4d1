/*
 * Loads one source by its id and decides which buttons the user gets below it. `SourceDetailPage`
 * handles the result and calls `renderButtons` with the source. The choice depends on whether the
 * user's company published the source, whether the source is open, and whether the user is on the
 * cargo owners' platform. The small render functions build the buttons, and those for carriers
 * lead to the forwarding form or the vehicle sign-up.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { isOpenSource, SourceDetailPage, type SourceRecord } from '@/business/source';
import { _, useServerData, WideButton } from '@/common';

import { openForwarding, openVehicleSignUp } from './actions';

/** A cargo source, as shown to companies that may transport its cargo. Its publisher can also see who transports it. */
export const SupplySharingSourceDetail = observer(function SupplySharingSourceDetail({
  route,
}: ScreenProps<'SupplySharingSourceDetail'>) {
  const { id } = route.params;
  const { enterpriseInfo, modCode } = useStore().userStore;
  const { enterpriseId } = enterpriseInfo;
  /** Cargo owners have no vehicles to sign up for their own cargo, so they don't get the buttons for this. */
  const isCargoOwner = modCode === 'cargoOwner';
  // For a cargo owner this is the only button, so it is filled. Other publishers may see it beside
  // the carrier buttons, where it is pale.
  const renderCarriageButton = (source: SourceRecord) => (
    <WideButton
      text="承运详情"
      variant={isCargoOwner ? 'full' : 'pale'}
      onClick={() => goTo('SupplySharingSourceAndCarriageDetail', { id: source.id, cur: 1, routerFrom: 'Publish' })}
      style={styles.button}
    />
  );
  const renderCallButton = ({ createMobile }: SourceRecord) =>
    createMobile ? (
      <WideButton text="联系货主" variant="outlined" onClick={() => _.callPhone(createMobile)} style={styles.button} />
    ) : null;
  const renderCarrierButtons = (source: SourceRecord) => (
    <>
      <WideButton text="转发货源" variant="pale" onClick={() => openForwarding(source)} style={styles.button} />
      <WideButton text="立即抢单" onClick={() => openVehicleSignUp(source)} style={styles.button} />
    </>
  );
  return (
    <SourceDetailPage
      id={id}
      result={useServerData(api.supply.queryOrderSourceDetailById, { id, mark: 1 })}
      renderButtons={(source) => {
        // Without the check for an id, a user without a company would count as the publisher of a
        // source that has no `enterpriseId` either.
        const isOwn = Boolean(enterpriseId) && source.enterpriseId === enterpriseId;
        const firstButton = isOwn ? renderCarriageButton(source) : renderCallButton(source);
        // A cargo owner loses the carrier buttons only for the company's own sources, not for
        // those of others.
        const canCarry = isOpenSource(source) && !(isOwn && isCargoOwner);
        // Happens, for example, with another company's closed source that has no mobile number.
        if (!firstButton && !canCarry) return null;
        return (
          <>
            {firstButton}
            {canCarry && renderCarrierButtons(source)}
          </>
        );
      }}
    />
  );
});

const styles = StyleSheet.create({ button: { flex: 1, width: 'auto' } });
