export { getter, isMarkedMethod, type MethodMark, markOf, setter } from './methodMarks'
