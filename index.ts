import '@/modules/navigation/lib/choose-opening-tab';
import 'expo-router/entry';
