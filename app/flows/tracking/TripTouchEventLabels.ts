/** Analytics names of what the user does with a trip. WCI is check-in, MYB is manage booking. */
const TripTouchEventLabels = {
  ADD_BAGS_WCI: 'Clicked Add Bags WCI',
  ADD_BAGS_AFTER_WCI: 'Clicked Add Bags After WCI',
  ADD_BAGS_MYB: 'Clicked Add Bags MYB',
  CHANGE_SEATS_WCI: 'Clicked Change Seats WCI',
  CHANGE_SEATS_AFTER_WCI: 'Clicked Change Seats After WCI',
  CHANGE_SEATS_MYB: 'Clicked Change Seats MYB',
  STBY_LIST: 'Clicked STBY List',
  UPGRADE_LIST: 'Clicked Upgrade List',
  BOARDING_PASS: 'Clicked Boarding Pass',
} as const;

export default TripTouchEventLabels;
