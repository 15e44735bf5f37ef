export { LoadingShimmer, type LoadingShimmerProps } from './LoadingShimmer'
