/*
 * Connects the operator's login page to the app through events. The effect initialises the service
 * and subscribes once; the returned function then opens the page and does not wait for a result,
 * which arrives later in the listeners. Both share a ref that mirrors the page's checkbox, because
 * the events report only taps, not the state of the box.
 */
import { useEffect, useRef } from 'react';

import { config } from '@/app/config';
import { onePass, useLatest, WindowModule } from '@/app/host';
import { showMessageBox } from '@/app/navigation';
import { isIOS, primary4, px2dp } from '@/app/theme';

/**
 * The operator's name goes into the slogan, so the options are built anew for each start.
 * privacyState must agree with the false that isTickedRef starts from.
 */
const createOperatorPageOptions = (operatorName: string) => ({
  statusBarColor: '#FFFFFF',
  lightColor: true,
  statusBarHidden: false,
  dialogHeightDelta: 100,
  alertBarHidden: true,
  alertBarCloseImgPath: 'onepass_close_btn',
  alertBarCloseImgWidth: 30,
  alertBarCloseImgHeight: 30,
  navColor: '#FFFFFF',
  navTextColor: '#333333',
  navText: '一键登录',
  navTextSize: 18,
  navReturnImgPath: 'back_icon',
  navReturnImgWidth: 48,
  navReturnImgHeight: 48,
  webNavColor: '#FFFFFF',
  webNavTextColor: '#333333',
  webNavTextSize: 18,
  logoImgPath: 'icon_one_pass',
  logoHidden: false,
  logoWidth: px2dp(160),
  logoHeight: px2dp(180),
  logoOffsetY: px2dp(150),
  numberColor: '#333333',
  numberSize: 25,
  numberFieldOffsetY: px2dp(400),
  sloganText: `${operatorName}提供认证服务`,
  sloganTextColor: '#B2B2B2',
  sloganTextSize: 13,
  sloganOffsetY: px2dp(500),
  logBtnText: '本机号码一键登录',
  logBtnTextColor: '#FFFFFF',
  logBtnTextSize: 18,
  logBtnBackgroundPaths: Array<string>(3).fill('onepass_login_btn_normal'),
  logBtnBackgroundPath: 'onepass_login_btn_normal',
  logBtnMarginLeftAndRight: 35,
  logBtnOffsetY: px2dp(620),
  switchAccText: '其他登录方式',
  switchAccTextSize: 15,
  switchAccTextColor: primary4,
  switchOffsetY: px2dp(750),
  privacyBefore: '登录即同意',
  privacyEnd: '并授权获取本机号码',
  vendorPrivacyPrefix: '《',
  vendorPrivacySuffix: '》',
  privacyTextSize: 12,
  appPrivacyBaseColor: '#B2B2B2',
  appPrivacyColor: primary4,
  privacyBottomOffetY: px2dp(325), // sic
  checkboxHidden: false,
  privacyState: false,
});

/**
 * A string, because the failure listener compares the event's code without converting it.
 */
const unusableSimCode = '600009';

/**
 * The mobile operator's one-click login. `start` opens the operator's page, and `onToken` is called with a token that
 * logs the user in to the platform.
 */
export function useOnePass(onToken: (token: string) => unknown) {
  // Lets the listeners call the newest callback although they are registered only once.
  const onTokenRef = useLatest(onToken);
  // Whether the checkbox on the operator's page is ticked. The page always opens with it unticked.
  const isTickedRef = useRef(false);

  useEffect(() => {
    const resultCodes = onePass.RESULT_CODES;
    // Ignore a failure here: on a phone without this service, the user sees a message when they start the login.
    onePass.init(isIOS ? config.OnepassKey.ios : config.OnepassKey.androidRelease).catch(() => {});

    const successSubscription = onePass.addListener(onePass.EVENTS.onTokenSuccess, ({ code, token }) => {
      // Events carry the code as text, such as '600000', so it is converted before the strict
      // comparison.
      if (Number(code) === resultCodes[600000]) {
        // Not awaited: the operator's page closes while the login with the platform may still be
        // running.
        onTokenRef.current(String(token));
        onePass.hideLoginLoading();
        onePass.quitLoginPage();
      } else if (Number(code) === resultCodes[700001]) onePass.quitLoginPage();
      else if (Number(code) === resultCodes[700002] && !isTickedRef.current) {
        // Traced: 700003 sets the ref to true, and 700002 then shows nothing; another 700003 sets
        // it to false, and the next 700002 shows this message.
        WindowModule.showWindow({ title: '温馨提醒', content: '请点击同意协议', onlyRightBtn: '1' });
      } else if (Number(code) === resultCodes[700003]) isTickedRef.current = !isTickedRef.current;
    });
    const failureSubscription = onePass.addListener(onePass.EVENTS.onTokenFailed, ({ code }) => {
      // For this code the message appears and the page is not closed from here; other failures
      // close it without a message.
      if (code === unusableSimCode) showMessageBox({ title: '温馨提醒', text: '请检查电话卡是否正常', okText: '确定' });
      else onePass.quitLoginPage();
    });
    // Without this, a page that is opened again would handle each event twice.
    return () => {
      successSubscription.remove();
      failureSubscription.remove();
    };
  }, [onTokenRef]);

  return async function start() {
    // A tick left over from an earlier opening would turn the first tap into an untick here, and
    // the user would be warned with the box ticked.
    isTickedRef.current = false;
    // The order matters: the name is needed for the options, and the options must be set before
    // the page opens. A failure in any step rejects the promise, so the caller has to handle it.
    const operatorName = await onePass.getOperatorType();
    await onePass.setUIConfig(createOperatorPageOptions(operatorName));
    await onePass.onePass();
  };
}
