export { type AnimationGroup, AnimationGroupTabs, animationGroups } from './AnimationGroupTabs'
export * from './transitions'
export { animationTypeLabel, transitionTypeLabel } from './typeLabels'
