export { TextCardList, type TextCardProps } from './TextCardList'
