export { MasonryGrid, type MasonryGridProps, useMasonryColumns } from './MasonryGrid'
