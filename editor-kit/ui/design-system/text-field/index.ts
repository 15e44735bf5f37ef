export { TextAreaField, type TextAreaFieldProps, useTextAreaController } from './TextAreaField'
export { TextField, type TextFieldProps } from './TextField'
