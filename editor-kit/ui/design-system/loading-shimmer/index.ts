export { LoadingShimmer } from './LoadingShimmer'
