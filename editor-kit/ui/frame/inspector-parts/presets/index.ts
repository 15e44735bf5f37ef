export { AssetPresetSection } from './AssetPresetSection'
