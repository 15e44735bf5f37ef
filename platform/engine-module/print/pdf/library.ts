/** What is used here of the library that writes PDFs, which is loaded with the first of them. */
export { PDFDocument, PDFHexString } from 'pdf-lib'
