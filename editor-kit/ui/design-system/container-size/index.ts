export { type ContainerSize, ContainerSizeContext, ContainerSizeProvider, useContainerSize } from './ContainerSize'
export { isSmallViewport } from './isSmallViewport'
