export { paintPicture } from './paintPicture'
