export { FloatingActionButton } from './FloatingActionButton'
