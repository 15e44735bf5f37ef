export { generateInto } from '../image/quick-actions/generateInto'
