// A file of its own: the development server finds no asset that is loaded on demand directly.
export { default } from 'zxing-wasm/reader/zxing_reader.wasm';
