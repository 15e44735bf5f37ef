/** A choice of styles for models that take only a prompt. */
export { SelectableAssetSource } from './SelectableAssetSource'
export { StyleTransfer, type StyleTransferOptions } from './StyleTransfer'
export { styleTransferStyles } from './styleTransferStyles'
