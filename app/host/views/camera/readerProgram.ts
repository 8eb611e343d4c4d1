// This is a separate file, because the development server does not find an asset that is itself imported on demand.
export { default } from 'zxing-wasm/reader/zxing_reader.wasm';
