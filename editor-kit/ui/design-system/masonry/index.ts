export { MasonryGrid, type MasonryGridProps } from './MasonryGrid'
