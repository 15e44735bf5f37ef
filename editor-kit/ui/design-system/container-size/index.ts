export { ContainerSizeProvider, useContainerSize } from './ContainerSize'
export { isSmallViewport } from './isSmallViewport'
