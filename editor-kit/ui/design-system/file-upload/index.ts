export { FileUpload } from './FileUpload'
