/*
 * Offers the catalogue's routes and its landing page as a package.
 */
import { productslandingpage } from './ProductsLandingPage'

export { routes } from './routes'

export const views = { 'Products.view.main.ProductsLandingPage': productslandingpage }
