/** The error message for a request without a reply. */
export const noReplyText = '网络异常，请稍后重试';
/** The error message for a request that changes something, if no reply arrives. */
export const unconfirmedChangeText = '网络异常，暂未收到处理结果，可能已经办理成功。请先核对，再决定是否重新提交';
