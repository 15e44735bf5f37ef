export { Avatar, type AvatarProps } from './Avatar'
export { avatarColor, initialsOf } from './initials'
