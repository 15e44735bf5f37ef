/** The one entrance for files from outside: what they are, and what becomes of those that can't be shown as they are. */
export { contentTypeOf } from './contentTypeOf'
export { type Look, lookAt, withConverted } from './lookAt'
export { secondsOf } from './media/secondsOf'
export { stillOf, type TakenMedium, takeInMedium } from './media/takeInMedium'
export { type TakenFile, takeIn } from './takeIn'
export { type Problem, problems, UnusableFile } from './UnusableFile'
