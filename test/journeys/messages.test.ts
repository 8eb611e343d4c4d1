/*
 * Follows a pushed message from its arrival until it is read, then clears another group of
 * messages and approves a new member. The push goes from Node.js straight to the sandbox, which
 * passes it to the app through a WebSocket.
 */
import { accounts } from '@/sandbox/accounts';

import { journey } from './journey';

journey(
  'a message arrives, is read and cleared, and an application is approved',
  async ({ page, sandbox, tap, logIn }) => {
    // Starts listening before the login, during which the socket opens, and is awaited only
    // afterwards. A push sent before the app has subscribed could get lost.
    const subscriptionPromise = page
      .waitForEvent('websocket')
      .then((socket) =>
        socket.waitForEvent('framesent', { predicate: ({ payload }) => String(payload).startsWith('SUBSCRIBE') }),
      );
    await logIn('enterprise');
    await subscriptionPromise;

    const goBack = () => page.getByRole('button', { name: '返回' }).last().click();
    const messageButton = page.getByRole('button', { name: '消息', exact: true });
    const waitForCount = (count: number) => messageButton.getByText(String(count), { exact: true }).waitFor();
    const countBefore = Number(await messageButton.getByText(/^\d+$/).innerText());
    // The characters < and & must appear literally, both in the list and in the frame with the
    // message.
    const content = '运费 < 500 元 & 已更正';
    await fetch(`${sandbox.url}/sandbox/push`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ mobile: accounts.enterprise.mobile, groupCode: 'BLZW', title: '账单更正', content }),
    });
    await waitForCount(countBefore + 1);

    await messageButton.click();
    await tap(content);
    const unreadMark = page.getByLabel('未读');
    // The mark has to be seen first; otherwise its absence later would prove nothing.
    await unreadMark.waitFor();
    await tap('账单更正');
    await page.frameLocator('iframe').getByText(content).waitFor();
    await goBack();
    await page.getByText('全部已读').waitFor();
    await unreadMark.waitFor({ state: 'hidden' });
    await goBack();

    await tap('货源大厅');
    await unreadMark.first().waitFor();
    await tap('全部已读');
    await tap('确定');
    await unreadMark.first().waitFor({ state: 'hidden' });
    await goBack();

    await tap('待办');
    await tap('新成员申请');
    await tap('同意');
    await page.getByText('待处理').waitFor({ state: 'hidden' });
    await page.getByText(`审核人：${accounts.enterprise.name}`).first().waitFor();
  },
);
