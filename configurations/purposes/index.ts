export { configFormats } from './configFormats'
export { formatPagePurpose, parsePagePurpose, purposeEntry, withoutNarrowing } from './PagePurpose'
export {
  type CategoryChoices,
  categoryChoices,
  placementsOfPurpose,
  tickPlacementInCategory,
} from './placementsOfPurpose'
export { type PurposeOption, purposeOptions } from './purposeOptions'
export { type PlacementLists, type PurposeResolution, resolvePagePurpose } from './resolvePagePurpose'
