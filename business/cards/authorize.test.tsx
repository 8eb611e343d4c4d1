/*
 * Tests two screens for shared cards against a mocked platform and phone host: the form that
 * shares a card with a driver, and the record of such a share. The first test goes through the
 * form in a user's order, so each step needs the screen that the previous one left. The second
 * checks the usage figures and a refusal.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { createSuccessReply } from '@/app/request';
import { WlRepairShareRecord } from '@/pages/repair/WlRepairShareRecord';
import { mockPlatform, paths, renderPage } from '@/test';

import { ShareCardForm } from './';

test('shares a card on the chosen terms, but not before the terms are complete', async () => {
  const driver = { mobile: '138', name: '马文涛', carNo: '云L27743', custId: 'D' };
  // Each lookup takes the next entry: the first finds nobody and brings up the message, the second
  // finds the driver and lets the form continue.
  const foundDrivers = [null, driver];
  const deadline = dayjs().add(3, 'day').format('YYYY-MM-DD');
  mockHost({ DataModule: { selectDate: async () => deadline } });
  mockPlatform({ [paths.oil.getDriverByPhone]: () => ({ data: foundDrivers.shift() }) });
  const shareCard = jest.fn(async () => createSuccessReply(null));
  const onDone = jest.fn();
  const Form = () => (
    <ShareCardForm card={{ accountCarownerId: 'C' }} shareCard={shareCard} onDone={onDone} openShareRecords={onDone} />
  );
  const { toasts } = renderPage(Form);

  fireEvent.change(screen.getByPlaceholderText(/手机号/), { target: { value: '1-38' } });
  fireEvent.click(screen.getByText('下一步'));
  expect(await screen.findByText('用户未注册或未实名')).toBeTruthy();
  fireEvent.click(screen.getByText('确定'));
  fireEvent.click(screen.getByText('下一步'));

  fireEvent.click(await screen.findByLabelText('限制金额'));
  // Neither date nor amount is set yet, so this attempt must stop at the date. The next one, with
  // a date, must stop at the amount.
  fireEvent.click(screen.getByText('确认授权'));
  fireEvent.click(screen.getByText('无截止日期'));
  await screen.findByText(deadline);
  fireEvent.click(screen.getByText('确认授权'));
  await waitFor(() => expect(toasts).toEqual(['请输入截至日期', '请输入限制金额']));
  // The third decimal is cut off, not rounded: 500.129 is sent as 500.12, while rounding would
  // give 500.13.
  fireEvent.change(screen.getByPlaceholderText(/金额/), { target: { value: '500.129' } });
  fireEvent.click(screen.getByText('确认授权'));

  const terms = { isLimit: 'N', empowerNum: '', isQuota: 'Y', authBalance: '500.12' };
  const cardAndDriver = { accountCarownerId: 'C', driverCustId: 'D', carNo: driver.carNo };
  // A single call shows that the two incomplete attempts sent nothing.
  await waitFor(() => expect(shareCard).toHaveBeenCalledTimes(1));
  expect(shareCard).toHaveBeenCalledWith(
    expect.objectContaining({ ...terms, ...cardAndDriver, empowerEndTime: `${deadline} 23:59:59` }),
  );
  fireEvent.click(await screen.findByText('确定'));
  expect(onDone).toHaveBeenCalled();
});

test('shows what is spent and left of a shared card, and why the platform refuses to take it back', async () => {
  // The amount spent is total plus mallBuy: 120.5 + 30 = 150.5. The uses left are empowerNum as it
  // stands, 4, without subtracting number.
  const usage = { total: 120.5, mallBuy: 30, number: 3, isQuota: 'Y', authBalance: 500, isLimit: 'Y', empowerNum: 4 };
  mockPlatform({
    [lists.repair.pageOwnerAuthorization.url]: { data: { records: [{ id: '1', type: 2, ...usage }] } },
    [paths.repair.recycling]: { success: false, msg: '检修卡正在使用' },
  });
  renderPage(WlRepairShareRecord, { cardData: { id: 'C' } });
  await screen.findByText('上限：¥500');
  expect(screen.getByText('150.5').nextSibling?.textContent).toBe('累计核销(元)');
  expect(screen.getByText('3').nextSibling?.textContent).toBe('已用次数(余4次)');
  fireEvent.click(await screen.findByText('回收'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('检修卡正在使用');
});
