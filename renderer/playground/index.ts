export { PlaygroundApp } from './PlaygroundApp'
