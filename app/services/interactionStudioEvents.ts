export const InteractionStudioEventNames = {
  HOMEPAGE: 'Vista Homepage',
  PAGINA_REGISTRO: 'Página de Registro',
  PAGINA_PERFIL: 'Vista Página de Perfil',
  PAGINA_ADMINISTRA_VIAJE: 'Vista Página Administra tu viaje',
  PAGINA_MYB: 'Vista Página MYB',
  PAGINA_ITINERARIO: 'Vista Página de Itinerario',
  PAGINA_PASAJEROS: 'Vista Página de Pasajeros',
  PAGINA_ASIENTOS: 'Vista Página de Asientos',
  PAGINA_REVISAR_COMPRA: 'Vista Página Revisar Compra',
  PAGINA_BUSQUEDA: 'Vista Página de Búsqueda',
  VISTA_LOGIN: 'Vista Login',
  LOGIN: 'Login',
  VISTA_REGISTRO: 'Vista Registro',
  REGISTRO: 'Registro',
  SESION_EXPIRADA: 'Sesión Expirada',
  BUSQUEDA_ITINERARIO: 'Busqueda Itineriario',
  VISTA_PRDUCTO: 'Vista Detalle del Producto',
  AGREGAR_CARRITO: 'Agregar al Carrito',
  ACTUALIZAR_CARRITO: 'Actualizar el Carrito',
  REMOVER_CARRITO: 'Remover del Carrito',
  PAGINA_PASAJEROS_REGISTRO: 'Página de Pasajeros: Registro',
  VISTA_CONFIRMACION_COMPRA: 'Vista Confirmación de compra',
  IMPRESSION: 'Impression',
  CLICK: 'Click',
  VISTA_PROMOCION: 'Vista de Promociones',
  CLICK_PROMOCION: 'Click en Promoción',
} as const;
export type InteractionStudioEventName =
  (typeof InteractionStudioEventNames)[keyof typeof InteractionStudioEventNames];

export const CART_ITEM_ACTIONS = {
  ADD: 'Add To Cart',
  UPDATE: 'Update Line Item',
  REMOVE: 'Remove From Cart',
} as const;
