export { PagePlacements } from './host/PagePlacements'
