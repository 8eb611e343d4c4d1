import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CashierDialog, useCashierDialog } from './components/CashierDialog';
import { CashierContext, type CashierContextValue, type PayParam, type ViewName } from './context';
import {
  type CashierSystemInfo,
  createCashierRequest,
  createSafeClient,
  type PaymentStage,
  type RequestConfig,
} from './request';
import type { ThemeName } from './themes';
import { useViewStack } from './useViewStack';
import { cashierViews } from './views';

export type CashierDeskProps = {
  theme: ThemeName;
  /** The app's name on the platform. */
  sourceClient: string;
  requestConfig: RequestConfig;
  systemInfo: CashierSystemInfo;
  requestParam: PayParam;
  initialViewName: ViewName;
  /** Called after the payment has been sent. The result may not be known yet; only the platform can report it. */
  successCallback: (data: unknown) => void;
  /**
   * Called when the user leaves without a result. The reason "real_name_un_auth" means that the user wants to verify
   * their identity.
   */
  onBackCallback: (reason?: 'real_name_un_auth') => void;
  /** Called when the platform no longer recognises the session, so the user has to log in again. */
  onSessionExpired: () => void;
  onPaymentStage: (stage: PaymentStage) => unknown;
  appid: string;
};

/** The payment package. It receives everything that it needs as props, and navigates between its own views. */
export function CashierDesk({ appid, requestConfig, systemInfo, onBackCallback, ...props }: CashierDeskProps) {
  const isSessionExpiredRef = useRef(false);
  const changeCountRef = useRef(0);
  const propsRef = useRef(props);
  propsRef.current = props;
  const [request] = useState(() =>
    createSafeClient(createCashierRequest(requestConfig, systemInfo), {
      onSessionExpired() {
        isSessionExpiredRef.current = true;
        propsRef.current.onSessionExpired();
      },
      onPaymentStage: (stage) => propsRef.current.onPaymentStage(stage),
      onChange: () => void changeCountRef.current++,
    }),
  );
  const { dialogOptions, closeWithResult, dialog } = useCashierDialog();
  const { stack, navigationFor, isViewOpen } = useViewStack(props.initialViewName, onBackCallback);

  const createContextValue = (id: number): CashierContextValue => ({
    ...props,
    ...navigationFor(id),
    isOnTop: stack.at(-1)?.id === id,
    getChangeCount: () => changeCountRef.current,
    request,
    requestConfig,
    appId: appid,
    // Don't open dialogs for a view that the user has left, or for failures caused only by the expired session.
    dialog: {
      ...dialog,
      open: (options) =>
        isViewOpen(id) && !isSessionExpiredRef.current ? dialog.open(options) : Promise.resolve(undefined),
    },
  });
  return (
    <View style={styles.desk}>
      {stack.map(({ id, name, param }, index) => {
        const ViewComponent = cashierViews[name];
        // Covered views stay mounted, to keep what the user has typed in them.
        return (
          <View key={id} style={index === stack.length - 1 ? styles.view : styles.coveredView}>
            <CashierContext value={createContextValue(id)}>
              <ViewComponent navigateParam={param as never} />
            </CashierContext>
          </View>
        );
      })}
      <CashierDialog options={dialogOptions} theme={props.theme} onResult={closeWithResult} />
    </View>
  );
}

const styles = StyleSheet.create({
  desk: { flex: 1, backgroundColor: '#F5F5F5' },
  view: { flex: 1 },
  coveredView: { display: 'none' },
});
