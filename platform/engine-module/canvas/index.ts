export { canvasOperations } from './canvasOperations'
export { gridOf, safePartOf } from './pageGuides'
export { layOutTitle, pageTitles, titledPageAt, titleSize } from './pageTitles'
export { holdsRoots, isPage, shownRoots } from './shownRoots'
