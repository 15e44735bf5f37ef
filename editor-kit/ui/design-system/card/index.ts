export { BannerCard } from './BannerCard'
export { Card, type CardProps } from './Card'
