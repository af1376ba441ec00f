import { CHANGE_FEE_IN_PESOS } from '../../sales/changeFees';
import { type Article, article } from './article';

export const fareArticles: Article[] = [
  article(
    'familias-tarifarias fare-families',
    ['Elige tu tarifa', 'Choose your fare'],
    `| | En cabina | Documentado | Asiento | Cambios |
| --- | --- | --- | --- | --- |
| **Básica** | 10 kg | Se paga | Al check-in | No |
| **Clásica** | 10 kg | 25 kg | El que elijas | Puede haber cargo |
| **QV Plus** | 10 kg | 25 kg | Con más espacio | Puede haber cargo |
| **Altiva** | 15 kg | 2 × 32 kg | En la cabina del frente | Puede haber cargo |

Con **Flex** cambias las veces que quieras sin cargo, y si cancelas antes de la salida te devolvemos tu dinero. Puedes agregarlo a todas menos a Básica.`,
    `| | Cabin | Checked | Seat | Changes |
| --- | --- | --- | --- | --- |
| **Basic** | 10 kg | Costs extra | At check-in | No |
| **Classic** | 10 kg | 25 kg | You choose | A fee may apply |
| **QV Plus** | 10 kg | 25 kg | More legroom | A fee may apply |
| **Altiva** | 15 kg | 2 × 32 kg | In the front cabin | A fee may apply |

With **Flex** you change as often as you like without a fee, and get a refund if you cancel before departure. You can add it to every fare but Basic.`,
  ),
  article(
    'flexibilidad flexibility',
    ['Por si cambian tus planes', 'In case your plans change'],
    `Cambia tu vuelo en la app, en **Mis viajes**. Para cancelar, también a un solo pasajero, llámanos.

¿No vas a llegar a tu vuelo? Cámbialo o llámanos antes de la salida: si no, también se cancelan los siguientes. Si ya salió, llámanos: te devolvemos los impuestos que no usaste.

Con una tarifa **Flex**:

- Cambias de fecha u horario sin cargo, las veces que quieras. Solo pagas la diferencia de tarifa.
- Si cancelas antes de la salida, te devolvemos todo a tu forma de pago original.

La tarifa **Básica** no permite cambios. Con las demás hay un cargo por cambio de **$${CHANGE_FEE_IN_PESOS.domestic}** por persona dentro de México y **$${CHANGE_FEE_IN_PESOS.international}** en los demás vuelos. Si tu viaje empieza en Estados Unidos y va a México, el primer cambio no tiene cargo; el puente fronterizo cuenta como México. Los asientos y maletas que pagaste pasan a tu nuevo vuelo, pero no se pueden cancelar por separado.

Si cancelas **sin Flex**, solo te devolvemos los impuestos que no usaste; con Altiva, también la tarifa, menos un cargo.

¿Compraste el **seguro de viaje** o la cobertura de **cancelación**? Si cancelas por una causa cubierta, como una enfermedad o un huracán, recuperas también lo demás, hasta el monto de tu póliza. El seguro básico no alcanza para eso.

Si **nosotros** cancelamos o movemos un vuelo, eliges otro sin costo con cualquier tarifa, o nos llamas y te devolvemos tu dinero. Los que siguen en tu viaje también los mueves gratis.

Sin importar tu tarifa, cancela gratis durante las 24 horas siguientes a tu compra si el vuelo sale al menos 7 días después.`,
    `Change your flight in the app, in **My trips**. To cancel, also for just one passenger, call us.

Won't make your flight? Change it or call us before it leaves: otherwise your next ones are canceled too. If it has left, call us: you get back the taxes you haven't used.

With a **Flex** fare:

- You change date or time without a fee, as often as you like. You only pay the fare difference.
- If you cancel before departure, you get everything back to your original form of payment.

**Basic** fares can't be changed. All others have a change fee of **$${CHANGE_FEE_IN_PESOS.domestic}** per person within Mexico and **$${CHANGE_FEE_IN_PESOS.international}** on other flights. If your trip begins in the United States and goes to Mexico, the first change has no fee; the border bridge counts as Mexico. The seats and bags you paid for come along to your new flight, but can't be canceled on their own.

If you cancel **without Flex**, you only get back the taxes you haven't used; with Altiva also the fare, less a fee.

Did you buy **travel insurance** or **cancellation** coverage? If you cancel for a covered reason, such as an illness or a hurricane, you get the rest back too, up to the amount in your policy. Basic insurance isn't enough for that.

If **we** cancel or move a flight, you choose another one for free with any fare, or call us and get a refund. You can move the later flights of your trip for free too.

Whatever your fare, cancel for free within 24 hours of buying if the flight leaves at least 7 days later.`,
  ),
  article(
    'extras-para-tu-viaje trip-extras',
    ['Extras para tu viaje', 'Trip extras'],
    `Agrégalos al reservar en la app; casi todos, también después, en **Mis viajes**. En el aeropuerto cuestan más.

- **Maletas** extra de 25 kg, y en México también ligeras de 15 kg. El equipo deportivo, solo al reservar.
- **Asientos** con más espacio para tus piernas.
- **Abordaje prioritario:** aborda con los primeros.
- **Seguro** de viaje, equipaje o cancelación.
- **Pase del puente** entre San Diego y el aeropuerto de Tijuana.`,
    `Add them when you book in the app; most of them later too, in **My trips**. At the airport they cost more.

- Extra **bags** of 25 kg, and within Mexico also light ones of 15 kg. Sports equipment only when you book.
- **Seats** with more legroom.
- **Priority boarding:** be among the first on board.
- **Insurance** for the trip, your bags or cancellation.
- **Bridge pass** between San Diego and Tijuana airport.`,
  ),
  article(
    'extras-qv-plus economy-plus',
    ['QV Plus', 'QV Plus'],
    `Al frente de la cabina principal, con 10 cm más para tus piernas. Abordas antes, guardas tu equipaje cerca y bajas entre los primeros. La bebida va por nuestra cuenta.`,
    `At the front of the main cabin, with 10 cm more for your legs. You board earlier, keep your bag close and are among the first to leave. The drink is on us.`,
  ),
  article(
    'subasta-clase-altiva clase-altiva-upgrade',
    ['Sube a Altiva', 'Move up to Altiva'],
    `¿Quedan asientos al frente? Te los ofrecemos en **Mis viajes** desde que reservas hasta que cierra el vuelo; con la tarifa Básica, al elegir asiento. Ves el precio, lo aceptas y tu pase cambia en el momento.

Con nivel Platino o Titanio puedes pedir además un ascenso sin costo, por teléfono, desde tres días antes. Depende del espacio.`,
    `Are there seats left at the front? We offer them in **My trips** from the day you book until the flight closes; with a Basic fare, where you choose seats. You see the price, accept it, and your boarding pass changes at once.

Platinum and Titanium members can also call us for a free upgrade, from three days before, when seats are available.`,
  ),
  article(
    'ascenso-de-cabina cabin-upgrade',
    ['Condiciones del ascenso de cabina', 'Terms of the cabin upgrade'],
    `- El ascenso es para el vuelo y las personas que elegiste.
- Si cambias de vuelo, el ascenso va contigo: te mostramos los vuelos con lugar al frente.
- Si **nosotros** cancelamos el vuelo o cambiamos el avión y no queda lugar al frente, te devolvemos el importe en 10 días hábiles.
- Tu tarifa y sus reglas para cambios siguen siendo las mismas.
- Incluye el asiento, la comida, el abordaje, 15 kg en cabina y dos maletas de 32 kg en ese vuelo. En Altiva One, también el Salón Altiva.`,
    `- The upgrade is valid for the flight and the people you chose.
- If you change flights, the upgrade comes along: we show you the flights with room at the front.
- If **we** cancel the flight or change the aircraft and there is no room left at the front, you get the amount back within 10 business days.
- Your fare and its rules for changes stay the same.
- It includes the seat, the menu, boarding, 15 kg in the cabin and two 32 kg bags on that flight. In Altiva One also the Altiva Lounge.`,
  ),
  article(
    'grupos groups',
    ['Tarifa de grupo', 'Group fare'],
    `Si viajan **10 personas o más** en el mismo vuelo, todas pagan un mismo precio, más bajo que el de lista.

1. Llámanos con la ruta, las fechas y cuántos son.
2. En un día hábil te damos el precio. Lo apartas sin pagar durante tres días.
3. Los nombres pueden esperar hasta una semana antes de salir.`,
    `If **10 or more people** travel on the same flight, everyone pays the same price, below the regular fare.

1. Call us with the route, the dates and how many of you there are.
2. You get the price within a business day. We hold it for three days without payment.
3. The names can wait until a week before departure.`,
  ),
  article(
    'pago-voucher-electronico redeem-electronic-voucher',
    ['Paga con tu voucher', 'Pay with your voucher'],
    `Ten a la mano los 13 dígitos de tu voucher. Marca “Pagar con voucher” al buscar tu vuelo y escríbelos al pagar. El saldo que no uses se conserva un año.`,
    `Have the 13 digits of your voucher ready. Check “Pay with a voucher” when you look for your flight, and enter them when you pay. What is left is kept for a year.`,
  ),
];
