/** Takes the place of the PDF reader, which needs a canvas: documents keep their room and say that they don't open. */
export const getDocument = () => Promise.reject(new Error('There is no canvas in tests.'));
