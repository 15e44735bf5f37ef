export { TreeView } from './TreeView'
