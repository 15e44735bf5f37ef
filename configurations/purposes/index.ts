export { configFormats } from './configFormats'
export { formatPagePurpose, type PagePurpose, parsePagePurpose, withoutNarrowing } from './PagePurpose'
export {
  type CategoryChoices,
  categoryChoices,
  placementsOfPurpose,
  tickPlacementInCategory,
} from './placementsOfPurpose'
export { offeredCategoryIds, type PurposeOption, purposeLabel, purposeOptions } from './purposeOptions'
export { type PlacementLists, type PurposeResolution, resolvePagePurpose } from './resolvePagePurpose'
export { validatePagePurpose } from './validatePagePurpose'
