export { canvasOperations } from './canvasOperations'
export { gridOf, safePartOf } from './pageGuides'
export { holdsRoots, isPage, shownRoots } from './shownRoots'
