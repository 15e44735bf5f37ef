export { MasonryGrid, useMasonryColumns } from './MasonryGrid'
