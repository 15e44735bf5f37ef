export { type AnimationGroup, AnimationGroupTabs, animationGroups } from './AnimationGroupTabs'
export { isTransitionPanelOpenFor, transitionPanelId, transitionsId } from './transitionPanel'
export { animationTypeLabel, transitionTypeLabel } from './typeLabels'
